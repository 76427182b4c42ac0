using System.IO.Compression;

namespace Engine;

/// <summary>Assets that are downloaded together as one file. Their names have no file name extension.</summary>
public sealed class AssetBundle : EngineObject
{
    /// <summary>
    /// Greatest accepted size of an asset in bytes, far above any real one. Without it, a damaged file could claim more than fits into
    /// memory.
    /// </summary>
    const int LargestAsset = 256 << 20;

    readonly Dictionary<string, Entry> _files = [];
    byte[] _pieces = [];

    AssetBundle(string name) => Name = name;

    /// <summary>Names of all assets in the bundle.</summary>
    public IReadOnlyCollection<string> AssetNames => _files.Keys;

    /// <summary>
    /// Opens a bundle; throws if the file is not a bundle. Pieces that several bundles share are read from the common bundle.
    /// </summary>
    public static AssetBundle Read(string name, byte[] file, AssetBundle? common = null)
    {
        var bundle = new AssetBundle(name);
        using var archive = new ZipArchive(new MemoryStream(file));
        foreach (var entry in archive.Entries)
        {
            var ending = Path.GetExtension(entry.Name);
            if (ending == SharedPieces.Ending)
            {
                // Keeps the shared pieces compressed until a file needs them.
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

    /// <summary>Packs files into a bundle. The names must include the file name extensions.</summary>
    public static byte[] Write(params ReadOnlySpan<(string Name, byte[] Bytes)> files)
    {
        using var bundle = new MemoryStream();
        using (var archive = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, bytes) in files)
            {
                var ending = Path.GetExtension(name);
                var isSound = ending == ".wav";
                // Stores images and long sounds without compression, because their formats are already compressed.
                var entry = archive.CreateEntry(isSound ? Path.ChangeExtension(name, PackedSound.Ending) : name,
                    isSound || ending is ".model" or ".map" or ".object" or SharedPieces.Ending ? CompressionLevel.Optimal : CompressionLevel.NoCompression);
                // Stores a fixed date with each file. With the date of the build, the same files would produce a different bundle each
                // time.
                entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var stream = entry.Open();
                stream.Write(isSound ? PackedSound.Pack(bytes) : bytes);
            }
        }
        return bundle.ToArray();
    }

    public bool Contains(string name) => _files.ContainsKey(name);

    /// <summary>Reads an asset; null if the bundle was unloaded or has no asset with this name.</summary>
    public EngineObject? Load(string name)
    {
        if (!_files.TryGetValue(name, out var file))
            return null;
        // Locked, because a background thread may still be reading the same asset.
        lock (file)
        {
            var asset = file.Asset ?? Load(name, file.Ending, file.Bytes);
            // Models and sounds are never changed or freed, so all users share one object, and the bytes of its file are no longer needed.
            if (asset is Model or AudioClip)
            {
                file.Asset = asset;
                file.Bytes = [];
            }
            return asset;
        }
    }

    /// <summary>Reads an asset from a separate file. The file name's extension decides the type of the asset.</summary>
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
        // An atlas refers to sprites that the game is showing, so it is read on the main thread.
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
