using System.IO.Compression;

public partial class CommonUtilBase
{
    // Largest accepted size of an unpacked file in bytes. The size that the archive states may be wrong, because archives are downloaded;
    // the game's own files are far smaller than this limit.
    const int LargestZipEntry = 512 * 1024 * 1024;

    public static string GetMd5String(string data) => EncryptUtil.GetMd5Sum(data);

    public static string GetMd5String(byte[] data) => EncryptUtil.GetMd5Sum(data);

    public static byte[]? ZipGetBin(ZipArchive zip, string path)
    {
        var entry = zip.GetEntry(path);
        if (entry is null)
            return null;
        if (entry.Length > LargestZipEntry)
            throw new InvalidDataException($"'{path}' claims {entry.Length} bytes in its archive; at most {LargestZipEntry} are read.");

        var buffer = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(buffer);
        return buffer;
    }
}
