using System.IO.Compression;

namespace Engine;

/// <summary>Assets that are downloaded together as one file. Their names have no file ending.</summary>
public sealed class AssetBundle : EngineObject
{
    /// <summary>Limit in bytes for a single asset, far above any real one: a damaged file may claim more than fits into memory.</summary>
    const int LargestAsset = 256 << 20;

    readonly Dictionary<string, Entry> _files = [];
    byte[] _pieces = [];

    AssetBundle(string name) => Name = name;

    /// <summary>Names of all assets in the bundle.</summary>
    public IReadOnlyCollection<string> AssetNames => _files.Keys;

    /// <summary>Opens a bundle; throws if the file is none. Pieces that several bundles share come from the common bundle.</summary>
    public static AssetBundle Read(string name, byte[] file, AssetBundle? common = null)
    {
        var bundle = new AssetBundle(name);
        using var archive = new ZipArchive(new MemoryStream(file));
        foreach (var entry in archive.Entries)
        {
            var ending = Path.GetExtension(entry.Name);
            if (ending == SharedPieces.Ending)
            {
                // The shared pieces stay compressed until a file needs them.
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

    /// <summary>Packs files into a bundle; their names include the endings.</summary>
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
                // A fixed time, since the time of the build would make a different bundle from the same files.
                entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var stream = entry.Open();
                stream.Write(isSound ? PackedSound.Pack(bytes) : bytes);
            }
        }
        return bundle.ToArray();
    }

    public bool Contains(string name) => _files.ContainsKey(name);

    /// <summary>Reads an asset; null if the bundle has none of that name or was unloaded.</summary>
    public EngineObject? Load(string name)
    {
        if (!_files.TryGetValue(name, out var file))
            return null;
        // A background thread may still be reading the asset that a frame asks for.
        lock (file)
        {
            var asset = file.Asset ?? Load(name, file.Ending, file.Bytes);
            // Models and sounds are never changed or freed, so all users share one object, and its file is no longer needed.
            if (asset is Model or AudioClip)
            {
                file.Asset = asset;
                file.Bytes = [];
            }
            return asset;
        }
    }

    /// <summary>Reads an asset from a file of its own, whose ending tells the kind.</summary>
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

    // Exposes the buffer, so that readers can use the bytes without copying them.
    static BinaryReader Open(byte[] bytes) => new(new MemoryStream(bytes, 0, bytes.Length, writable: false, publiclyVisible: true));

    /// <summary>Reads an asset on a background thread.</summary>
    public BackgroundWork<EngineObject?> LoadBeside(string name) =>
        // An atlas refers to the sprites that the game shows, so it is read at once on the game's own thread.
        _files.TryGetValue(name, out var file) && file.Ending == ".atlas" ? new(Load(name)) : BackgroundWork.Start(() => Load(name));

    /// <summary>Frees the bundle's memory. Assets that were read from it stay usable.</summary>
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
