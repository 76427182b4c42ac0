/*
 * Checks that copying a folder replaces the destination only on request and that a copy that
 * cannot succeed leaves the files alone. Each test works in its own temporary folder, which
 * Dispose deletes.
 */
using SystemExtension.IO.Directory;

public sealed class DirectoryExtensionTests : IDisposable
{
    readonly string _root = Directory.CreateTempSubdirectory("morvik-copy").FullName;

    public DirectoryExtensionTests()
    {
        Directory.CreateDirectory(At("from/deep"));
        File.WriteAllText(At("from/deep/a"), "a");
        Directory.CreateDirectory(At("to"));
        File.WriteAllText(At("to/old"), "");
    }

    public void Dispose() => Directory.Delete(_root, true);

    string At(string path) => Path.Combine(_root, path);

    [Fact]
    public void FolderCopyReplacesExistingFolderOnlyWhenAllowed()
    {
        var error = Assert.Throws<IOException>(() => DirectoryExtension.CopyDirectory(At("from"), At("to"), false));
        Assert.Equal("Already exist copy directory.", error.Message);
        Assert.True(File.Exists(At("to/old")));

        DirectoryExtension.CopyDirectory(At("from"), At("to"), true);
        Assert.Equal("a", File.ReadAllText(At("to/deep/a")));
        // The old file is gone, so an allowed copy replaces the destination folder and does not
        // merge into it.
        Assert.False(File.Exists(At("to/old")));
    }

    [Theory]
    [InlineData("from", "from")]
    [InlineData("from", "from/deep")]
    [InlineData("from/deep", "from")]
    [InlineData("nowhere", "to")]
    public void FailedFolderCopyDeletesNothing(string source, string dest)
    {
        // Overwriting is allowed, so the folders must be checked before anything is deleted:
        // copying "from/deep" onto "from" would otherwise delete its own source. ThrowsAny also
        // accepts subclasses such as DirectoryNotFoundException.
        Assert.ThrowsAny<IOException>(() => DirectoryExtension.CopyDirectory(At(source), At(dest), true));
        Assert.True(File.Exists(At("from/deep/a")) && File.Exists(At("to/old")));
    }
}
