/*
 * Copies a directory with its files, subdirectories and attributes. The public method checks both
 * paths before anything is changed, then the internal one replaces the target and calls itself for
 * each subdirectory.
 */
namespace SystemExtension.IO.Directory;

using Directory = System.IO.Directory;

public static class DirectoryExtension
{
    public static void CopyDirectory(string sourceDirName, string destDirName, bool overwrite)
    {
        // Contains compares paths, so relative ones are resolved first.
        var source = Path.GetFullPath(sourceDirName);
        var dest = Path.GetFullPath(destDirName);
        // A target inside the source would be copied into itself, and a source inside the target
        // would be deleted with it. Equal paths are refused too.
        if (Contains(source, dest) || Contains(dest, source))
            throw new IOException($"Cannot copy '{source}' to '{dest}': one lies inside the other.");
        if (!Directory.Exists(source))
            throw new DirectoryNotFoundException($"Cannot copy '{source}': there is no such directory.");
        CopyDirectoryInternal(source, dest, overwrite);
    }

    static void CopyDirectoryInternal(string source, string dest, bool overwrite)
    {
        if (Directory.Exists(dest))
        {
            if (!overwrite)
                throw new IOException("Already exist copy directory.");
            // Overwriting replaces the directory and does not merge: files that exist only in the
            // target are lost.
            Directory.Delete(dest, true);
        }

        Directory.CreateDirectory(dest);
        foreach (var file in Directory.GetFiles(source))
            File.Copy(file, Path.Combine(dest, Path.GetFileName(file)), true);
        foreach (var directory in Directory.GetDirectories(source))
            CopyDirectoryInternal(directory, Path.Combine(dest, Path.GetFileName(directory)), true);
        // Copies the attributes last, because no files can be written into a read-only directory.
        File.SetAttributes(dest, File.GetAttributes(source));
    }

    static bool Contains(string outer, string inner)
    {
        // From "/a", "/a/b" is "b" and lies inside, while "/b" is "../b" and does not. A directory
        // named "..b" counts as inside, hence the separator in the test. The path stays rooted if
        // the drives differ.
        var relative = Path.GetRelativePath(outer, inner);
        return relative != ".." && !relative.StartsWith(".." + Path.DirectorySeparatorChar, StringComparison.Ordinal) && !Path.IsPathRooted(relative);
    }
}
