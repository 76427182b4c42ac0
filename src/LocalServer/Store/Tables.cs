using System.IO.Compression;

namespace LocalServer;

/// <summary>The server's own set of master tables, read from the same archive as the client's.</summary>
public static class Tables
{
    public static GlobalResources Read(byte[] archive)
    {
        var tables = new GlobalResources();
        using var zip = new ZipArchive(new MemoryStream(archive));
        foreach (var step in GlobalResourceLoader.LoadList(tables).Concat(GlobalResourceLoader.ServerList(tables)))
            step.master.Create(GlobalResourceLoader.BundleResourceLoadBin(zip, step.datPath));
        return tables;
    }
}
