namespace Engine;

public static partial class Device
{
    /// <summary>The game's own files. They have a folder to themselves.</summary>
    public static class Files
    {
        static string Folder => Path.GetFullPath(Path.Combine(DataFolder, "files")) + Path.DirectorySeparatorChar;

        /// <summary>A file that is there but cannot be read. It is left alone until it can.</summary>
        public static string? Unreadable
        {
            get
            {
                _ = Id;
                return DataFile.Unreadable.Keys.Order().FirstOrDefault();
            }
        }

        /// <summary>Null when there is no such file, or none that makes sense.</summary>
        public static string? Read(string name) => Read(name, text => text);

        /// <summary>The parser answers null, or throws, when the text makes no sense; the last good copy then takes over.</summary>
        public static T? Read<T>(string name, Func<string, T?> parse) where T : class => DataFile.Read(PathOf(name), parse);

        public static void Write(string name, string text) => DataFile.Write(PathOf(name), text);

        public static void Delete(string name) => DataFile.Delete(PathOf(name));

        /// <summary>With all copies, and what was put aside.</summary>
        public static void DeleteAll()
        {
            if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
            Prefs.DropAside();
        }

        /// <summary>Reads anew what the device remembers: what could not be read a moment ago may be free now.</summary>
        public static void TryAgain()
        {
            DataFile.Unreadable.Clear();
            _id = null;
            Prefs.Load();
        }

        static string PathOf(string name)
        {
            var path = Path.GetFullPath(Folder + name);
            return path.StartsWith(Folder, StringComparison.Ordinal) ? path : throw new ArgumentException($"'{name}' leaves the game's folder");
        }
    }
}
