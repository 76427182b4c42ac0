using System.Globalization;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Saves space for meshes that several maps use, such as houses and trees. Map files are cut into pieces before each mesh. Pieces that
/// occur in several files are stored once, in the common bundle, and a list next to each file says where they belong.
/// </summary>
public static class SharedPieces
{
    /// <summary>File name extension of a piece in the common bundle.</summary>
    public const string Ending = ".piece";

    /// <summary>Extension that is added to a file's name for the list of its pieces.</summary>
    internal const string ListEnding = ".pieces";

    /// <summary>Least size of a shared piece in bytes. Smaller pieces take less space than an entry in a bundle.</summary>
    const int Smallest = 1000;

    /// <summary>Bytes with which each mesh begins in a file that <see cref="MeshFile"/> has written.</summary>
    static ReadOnlySpan<byte> BeginningOfMesh => "MSH2"u8;

    /// <summary>Finds the pieces of a file that other files may share. Each piece is named after a hash of its bytes.</summary>
    public static List<(string Name, Range Place)> Find(ReadOnlySpan<byte> file)
    {
        var pieces = new List<(string, Range)>();
        // Leaves the part before the first mesh as it is, because it contains the ground, which servers read without the common bundle.
        for (var start = file.IndexOf(BeginningOfMesh); start >= 0 && start < file.Length;)
        {
            var length = file[(start + 1)..].IndexOf(BeginningOfMesh) + 1;
            var end = length > 0 ? start + length : file.Length;
            if (end - start >= Smallest)
                pieces.Add((Convert.ToHexStringLower(SHA256.HashData(file[start..end]).AsSpan(0, 12)) + Ending, start..end));
            start = end;
        }
        return pieces;
    }

    /// <summary>
    /// Removes the pieces that are in the common bundle from a file. Returns the rest and the list of the removed pieces.
    /// </summary>
    public static (string Name, byte[] Bytes)[] LeaveOut(IReadOnlySet<string> common, string name, byte[] file)
    {
        using var own = new MemoryStream();
        var list = new StringBuilder();
        var end = 0;
        foreach (var (piece, place) in Find(file).Where(piece => common.Contains(piece.Name)))
        {
            own.Write(file.AsSpan(end..place.Start.Value));
            list.Append(CultureInfo.InvariantCulture, $"{place.Start.Value - end} {piece}\n");
            end = place.End.Value;
        }
        if (list.Length == 0)
            return [(name, file)];
        own.Write(file.AsSpan(end));
        return [(name, own.ToArray()), (name + ListEnding, Encoding.UTF8.GetBytes(list.ToString()))];
    }

    /// <summary>Rebuilds a file from its own bytes and the pieces in the common bundle.</summary>
    internal static byte[] Join(ZipArchiveEntry own, ZipArchiveEntry list, ZipArchive common)
    {
        using var reader = new StreamReader(list.Open());
        var pieces = new List<(int Before, ZipArchiveEntry Entry)>();
        while (reader.ReadLine() is { } line)
        {
            var words = line.Split(' ');
            var piece = common.GetEntry(words[^1]) ?? throw new InvalidDataException($"'{own.Name}' needs {words[^1]}, which the common bundle lacks.");
            pieces.Add((int.TryParse(words[0], CultureInfo.InvariantCulture, out var before) ? before : -1, piece));
        }
        var file = GC.AllocateUninitializedArray<byte>(AssetBundle.Checked(own.Name, own.Length + pieces.Sum(piece => piece.Entry.Length)));
        using var rest = own.Open();
        var end = 0;
        foreach (var (before, entry) in pieces)
        {
            Read(rest, before);
            using var piece = entry.Open();
            Read(piece, (int)entry.Length);
        }
        Read(rest, file.Length - end);
        return file;

        void Read(Stream from, int length)
        {
            if (length < 0 || length > file.Length - end)
                throw new InvalidDataException($"The pieces of '{own.Name}' do not fit together.");
            from.ReadExactly(file, end, length);
            end += length;
        }
    }
}
