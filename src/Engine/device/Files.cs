namespace Engine;

public static partial class Device
{
    /// <summary>The game's own files, in the data folder of this user.</summary>
    public static class Files
    {
        /// <summary>Null when there is no such file.</summary>
        public static string? Read(string name)
        {
            var path = PathOf(name);
            return File.Exists(path) ? File.ReadAllText(path) : null;
        }

        /// <summary>Replaces the file whole, so that a crash leaves the old one or the new one.</summary>
        public static void Write(string name, string text)
        {
            var path = PathOf(name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var draft = path + ".new";
            File.WriteAllText(draft, text);
            File.Move(draft, path, overwrite: true);
        }

        public static void Delete(string name) => File.Delete(PathOf(name));

        internal static string PathOf(string name)
        {
            var path = Path.GetFullPath(Path.Combine(DataFolder, name));
            return path.StartsWith(Path.GetFullPath(DataFolder) + Path.DirectorySeparatorChar, StringComparison.Ordinal)
                ? path : throw new ArgumentException($"'{name}' leaves the data folder");
        }
    }
}
