using System.IO.Compression;

namespace Engine;

/// <summary>Assets that are downloaded as one file, each under its name without an ending.</summary>
public sealed class AssetBundle : EngineObject
{
    /// <summary>Far above any asset; a damaged file may ask for more memory than there is.</summary>
    const int LargestAsset = 256 << 20;

    readonly Dictionary<string, Entry> _files = [];
    byte[] _pieces = [];

    AssetBundle(string name) => Name = name;

    /// <summary>The paths of all that it holds.</summary>
    public IReadOnlyCollection<string> AssetNames => _files.Keys;

    /// <summary>Unpacks a bundle; what is none raises an error. Pieces that its files share with others come from the common bundle.</summary>
    public static AssetBundle Read(string name, byte[] file, AssetBundle? common = null)
    {
        var bundle = new AssetBundle(name);
        using var archive = new ZipArchive(new MemoryStream(file));
        foreach (var entry in archive.Entries)
        {
            var ending = Path.GetExtension(entry.Name);
            if (ending == SharedPieces.Ending)
            {
                // They stay packed until a file needs them.
                bundle._pieces = file;
                break;
            }
            if (ending == SharedPieces.ListEnding)
                continue;
            var bytes = Unpack(entry, common);
            bundle._files[Path.GetFileNameWithoutExtension(entry.Name)] = ending == PackedSound.Ending
                ? new() { Ending = ".wav", Bytes = PackedSound.Unpack(bytes) }
                : new() { Ending = ending, Bytes = bytes };
        }
        return bundle;
    }

    static byte[] Unpack(ZipArchiveEntry entry, AssetBundle? common)
    {
        if (entry.Archive.GetEntry(entry.Name + SharedPieces.ListEnding) is { } list)
        {
            using var pieces = new ZipArchive(new MemoryStream(common?._pieces ?? []));
            return SharedPieces.Join(entry, list, pieces);
        }
        var bytes = GC.AllocateUninitializedArray<byte>(Checked(entry.Name, entry.Length));
        using var stream = entry.Open();
        stream.ReadExactly(bytes);
        return bytes;
    }

    internal static int Checked(string name, long length) =>
        length <= LargestAsset ? (int)length : throw new InvalidDataException($"'{name}' claims to have {length} bytes.");

    /// <summary>Packs files under their names with endings.</summary>
    public static byte[] Write(params ReadOnlySpan<(string Name, byte[] Bytes)> files)
    {
        using var bundle = new MemoryStream();
        using (var archive = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, bytes) in files)
            {
                var ending = Path.GetExtension(name);
                var isSound = ending == ".wav";
                // Pictures and long sounds are packed already.
                var entry = archive.CreateEntry(isSound ? Path.ChangeExtension(name, PackedSound.Ending) : name,
                    isSound || ending is ".model" or ".map" or ".object" or SharedPieces.Ending ? CompressionLevel.Optimal : CompressionLevel.NoCompression);
                // The time of the build would make every bundle another one.
                entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var stream = entry.Open();
                stream.Write(isSound ? PackedSound.Pack(bytes) : bytes);
            }
        }
        return bundle.ToArray();
    }

    public bool Contains(string name) => _files.ContainsKey(name);

    /// <summary>Reads an asset, or none when the bundle has no such or was unloaded.</summary>
    public EngineObject? Load(string name)
    {
        if (!_files.TryGetValue(name, out var file))
            return null;
        // A frame may want what is still being read beside it.
        lock (file)
        {
            var asset = file.Asset ?? Load(name, file.Ending, file.Bytes);
            // These are never changed or freed: the first one serves all, and its file is not needed any more.
            if (asset is Model or AudioClip)
            {
                file.Asset = asset;
                file.Bytes = [];
            }
            return asset;
        }
    }

    /// <summary>Reads an asset that lies in a file of its own; the ending tells its kind.</summary>
    public static EngineObject? Load(string name, string ending, byte[] bytes) => ending switch
    {
        ".model" => Model.Read(Open(bytes)),
        ".map" => MapScene.Read(Open(bytes)),
        ".object" => StoredObject.Read(name, bytes),
        ".atlas" => SpriteAtlas.Read(name, bytes),
        ".ogg" or ".wav" => AudioClip.Read(name, bytes),
        ".png" or ".jpg" or ".webp" => Picture.Read(bytes, name),
        _ => throw new InvalidDataException($"'{name}{ending}' is of no known kind."),
    };

    // What is read may look at the bytes where they lie.
    static BinaryReader Open(byte[] bytes) => new(new MemoryStream(bytes, 0, bytes.Length, writable: false, publiclyVisible: true));

    /// <summary>Reads an asset beside the frames.</summary>
    public BackgroundWork<EngineObject?> LoadBeside(string name) =>
        // An atlas looks its sprites up among those that the game shows.
        _files.TryGetValue(name, out var file) && file.Ending == ".atlas" ? new(Load(name)) : BackgroundWork.Start(() => Load(name));

    /// <summary>Frees its memory. What was read from it lives on.</summary>
    public void Unload()
    {
        _files.Clear();
        _pieces = [];
        IsDying = true;
        IsDestroyed = true;
    }

    sealed class Entry
    {
        public required string Ending { get; init; }
        public required byte[] Bytes { get; set; }
        public EngineObject? Asset { get; set; }
    }
}
