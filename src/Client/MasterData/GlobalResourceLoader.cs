using System.Collections;
using System.IO.Compression;

/// <summary>Loads the tables from their archive, spending only a few milliseconds in each frame.</summary>
public static partial class GlobalResourceLoader
{
    /// <summary>Milliseconds of loading after which the loader waits for the next frame.</summary>
    const int SliceMilliseconds = 15;

    /// <summary>
    /// Greatest accepted size in bytes of a file in the archive, far above that of any table. Without this limit, a damaged archive could
    /// claim more than fits into memory.
    /// </summary>
    const int LargestEntry = 256 << 20;

    const string ServerMappings = "data/ServerMappings";

    public sealed record MasterInitPack(ICreate master, string datPath, Action? destAction = null);

    /// <summary>Loads all tables and closes the archive. If a table is damaged, loading ends with an error that names its file.</summary>
    public static IEnumerator LoadSystemData(ZipArchive zip, Action<float>? dst)
    {
        using (zip)
        {
            var mappings = LoadIntact(zip, ServerMappings)
                ?? throw new InvalidDataException($"The table archive has no {EntryName(ServerMappings)}.");
            GlobalResources.instance.serverMappingInfoList = CreateServerMappingList(mappings);
            yield return null;

            var steps = LoadList(GlobalResources.instance);
            var watch = Stopwatch.StartNew();
            for (var i = 0; i < steps.Length; i++)
            {
                var bytes = LoadIntact(zip, steps[i].datPath);
                if (watch.ElapsedMilliseconds >= SliceMilliseconds)
                {
                    yield return null;
                    watch.Restart();
                }
                Fill(steps[i], bytes);
                if (watch.ElapsedMilliseconds >= SliceMilliseconds)
                {
                    yield return null;
                    watch.Restart();
                }
                dst?.Invoke((i + 1f) / steps.Length);
            }
            if (MorvikSetting.Instance.GetDataOnPlatform()?.LoadingBackImageList is { Length: > 0 } pictures)
                yield return GlobalResources.instance.loadingImageData.Create(pictures);
        }
    }

    public static ServerMappingInfoList CreateServerMappingList(byte[] bytes)
    {
        var table = new ServerMappingData();
        table.Create(bytes);
        return new(table.elements.Select(row =>
            new ServerMappingInfo(row.serverGroupNo, row.connect_url, row.connection_port, row.is_title_server)));
    }

    /// <summary>Content of a file in the archive, such as "data/Items"; null if there is none.</summary>
    public static byte[]? BundleResourceLoadBin(ZipArchive? zip, string path)
    {
        if (zip?.GetEntry(EntryName(path)) is not { } entry)
            return null;
        if (entry.Length > LargestEntry)
            throw new InvalidDataException($"{entry.Name} claims to have {entry.Length} bytes.");
        var bytes = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(bytes);
        return ZipChecksum.Of(bytes) == entry.Crc32 ? bytes : throw new InvalidDataException("its checksum is wrong");
    }

    static string EntryName(string path) => path[(path.LastIndexOf('/') + 1)..] + ".bytes";

    static byte[]? LoadIntact(ZipArchive zip, string path)
    {
        try
        {
            return BundleResourceLoadBin(zip, path);
        }
        catch (Exception e) when (e is InvalidDataException or EndOfStreamException)
        {
            throw new InvalidDataException($"{EntryName(path)} is damaged: {e.Message}", e);
        }
    }

    static void Fill(MasterInitPack step, byte[]? bytes)
    {
        try
        {
            step.master.Create(bytes);
            step.destAction?.Invoke();
        }
        catch (Exception e)
        {
            throw new InvalidDataException($"{EntryName(step.datPath)} cannot be read: {e.Message}", e);
        }
    }
}
