using System.IO.Compression;

namespace LocalServer;

/// <summary>The archive of tables that clients download. The port of this server is written into it.</summary>
public static class TableArchive
{
    public const string Name = "dat.zip";

    /// <summary>File by which clients notice that texts or tables have changed.</summary>
    public const string Revision = "XlsDatRevisionInfo.txt";

    const string Mappings = "ServerMappings.bytes";

    public static byte[] WithPort(string file, int port)
    {
        var archive = new MemoryStream();
        archive.Write(File.ReadAllBytes(file));
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Update, leaveOpen: true))
        {
            zip.GetEntry(Mappings)?.Delete();
            using var entry = zip.CreateEntry(Mappings).Open();
            entry.Write(TableFile.Write([.. SettingFiles.Groups.Select(group => Mapping(group, port))]));
        }
        return archive.ToArray();
    }

    public static string RevisionIn(string content) =>
        Path.Combine(content, Revision) is var file && File.Exists(file) ? File.ReadAllText(file) : "";

    static byte[] Mapping(int group, int port)
    {
        using var writer = new BinaryStreamWriter();
        new ServerMappingElement { serverGroupNo = group, connect_url = SettingFiles.Host, connection_port = port }
            .Fields(new RecordWriter(new ServerMappingData(), writer));
        return writer.ToBytes();
    }
}
