using System.IO.Compression;

/// <summary>Creates archives with tables, in the format that game servers send.</summary>
public static class TestArchive
{
    /// <summary>Table of two server processes. Only the first is a title server, to which players connect when they log in.</summary>
    public static byte[] Mappings
    {
        get
        {
            var table = new ServerMappingData();
            ServerMappingElement[] rows = [new() { serverGroupNo = 1, connect_url = "localhost", connection_port = 5 }, new() { secondFlag = 1 }];
            return TableFile.Write([.. rows.Select(row =>
            {
                using var writer = new BinaryStreamWriter();
                row.Fields(new RecordWriter(table, writer));
                return writer.ToBytes();
            })]);
        }
    }

    public static byte[] Of(params (string name, byte[] bytes)[] entries)
    {
        var stream = new MemoryStream();
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create))
            foreach (var (name, bytes) in entries)
            {
                using var entry = zip.CreateEntry(name + ".bytes").Open();
                entry.Write(bytes);
            }
        return stream.ToArray();
    }
}
