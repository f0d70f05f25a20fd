namespace Engine;

public static partial class Device
{
    /// <summary>The game's own files. They have a folder to themselves.</summary>
    public static class Files
    {
        static string Folder => Path.GetFullPath(Path.Combine(DataFolder, "files")) + Path.DirectorySeparatorChar;

        /// <summary>Null when there is no such file.</summary>
        public static string? Read(string name)
        {
            var path = PathOf(name);
            return File.Exists(path) ? File.ReadAllText(path) : null;
        }

        public static void Write(string name, string text) => DataFile.Write(PathOf(name), text);

        public static void Delete(string name)
        {
            var path = PathOf(name);
            if (File.Exists(path)) File.Delete(path);
        }

        static string PathOf(string name)
        {
            var path = Path.GetFullPath(Folder + name);
            return path.StartsWith(Folder, StringComparison.Ordinal) ? path : throw new ArgumentException($"'{name}' leaves the game's folder");
        }
    }
}
