using System.IO.Compression;

namespace LocalServer;

/// <summary>Reads the tables for the server, from the same archive that clients use.</summary>
public static class Tables
{
    /// <param name="archive">Archive with the tables.</param>
    /// <param name="content">Folder of the built content, which also contains the footprints of furniture.</param>
    public static GlobalResources Read(byte[] archive, string content)
    {
        var tables = new GlobalResources();
        using var zip = new ZipArchive(new MemoryStream(archive));
        foreach (var step in GlobalResourceLoader.LoadList(tables).Concat(GlobalResourceLoader.ServerList(tables)))
            step.master.Create(GlobalResourceLoader.BundleResourceLoadBin(zip, step.datPath));
        ReadFootprints(tables.furnitureData, Path.Combine(content, GameConstants.ResourceDirPath));
        return tables;
    }

    static void ReadFootprints(FurnitureData furniture, string folder)
    {
        foreach (var path in furniture.grid_paths.Keys.ToArray())
        {
            if (File.Exists(Path.Combine(folder, path)) && Picture.Read(File.ReadAllBytes(Path.Combine(folder, path))) is { } footprint)
                furniture.SetGridFromTexture2D(path, footprint);
            else
                Log.Error("server", $"There is no footprint {Path.Combine(folder, path)}. Building the content again mends it.");
        }
    }
}
