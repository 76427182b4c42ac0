using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// An object that is drawn on a map: its mesh, shader and position. Spin is in degrees per second; a drawing distance of 0 means no limit.
/// </summary>
public readonly record struct MapThing(int Mesh, string Shader, Vector3 Position, float Yaw, float Scale, float DrawDistance, bool CastsShadow, Vector3 Spin = default);

/// <summary>An area in which many copies of one mesh grow, such as tufts of grass.</summary>
public sealed record MapPatch(int Mesh, float DrawDistance, MeshPlace[] Places);

/// <summary>A lamp that shines at night, when the stars are visible.</summary>
public readonly record struct MapLamp(Vector3 Position, Vector3 Color, float Range)
{
    internal void AddTo(SceneObject root)
    {
        var place = new SceneObject("lamp", root);
        place.Transform.LocalPosition = Position;
        place.Add(new Light { Range = Range });
        place.Add(new NightLamp { Shine = Color });
    }
}

/// <summary>A complete map as the content tool builds it, with everything that is drawn.</summary>
public sealed class MapScene : EngineObject
{
    const uint Mark = 0x3253504D;

    public MapScene(MapGround ground)
    {
        Name = ground.Name;
        Ground = ground;
    }

    public MapGround Ground { get; }

    /// <summary>Fixed time of day on this map: "day", "dusk", "night" or "cave"; empty if the time of day changes.</summary>
    public string Time { get; init; } = "";

    /// <summary>
    /// Colour of the map's fog, the distance at which it begins, and the distance at which it hides everything; null for the natural haze.
    /// </summary>
    public (Color Color, float Start, float End)? Fog { get; init; }

    public Mesh[] Meshes { get; init; } = [];
    public MapThing[] Things { get; init; } = [];
    public MapPatch[] Patches { get; init; } = [];
    public MapLamp[] Lamps { get; init; } = [];

    /// <summary>Resolution of the map's overview image, in pixels for each metre.</summary>
    public const float PictureScale = 6;

    /// <summary>
    /// Overview image of the walkable part, seen from above. Its lower left pixel corresponds to the corner of the ground.
    /// </summary>
    public Texture? Picture { get; init; }

    /// <summary>Creates the objects of the map, both visible ones and colliders, below a root object with the map's name.</summary>
    public SceneObject Create()
    {
        var root = new SceneObject(Name, isActive: false);
        // Code with its own lighting for characters reads the direction of the light from this object.
        new SceneObject("main light", root).Transform.LocalRotation = Angles.Look(-Daylight.Direction);
        var materials = new Dictionary<string, Material>();
        // Meshes at the same position belong to one model, so they fade together when they hide a character.
        var covers = new Dictionary<Vector3, Cover>();
        foreach (var thing in Things)
        {
            var place = new SceneObject(Meshes[thing.Mesh].Name, root);
            place.Transform.LocalPosition = thing.Position;
            place.Transform.LocalRotation = Angles.Yaw(thing.Yaw);
            place.Transform.LocalScale = new(thing.Scale);
            place.Add(new MeshRenderer
            {
                Mesh = Meshes[thing.Mesh], SharedMaterial = Of(thing.Shader),
                DrawDistance = thing.DrawDistance, CastsShadow = thing.CastsShadow, Cover = CoverAt(thing.Position),
            });
            if (thing.Spin != default)
                place.Add(new Spinning { Speed = thing.Spin });
        }
        foreach (var patch in Patches)
        {
            new SceneObject(Meshes[patch.Mesh].Name, root)
                .Add(new MeshField { Mesh = Meshes[patch.Mesh], Places = patch.Places, SharedMaterial = Of("Foliage"), DrawDistance = patch.DrawDistance });
        }
        foreach (var lamp in Lamps)
            lamp.AddTo(root);
        Ground.AddColliders(root);
        root.Active = true;
        return root;

        Cover CoverAt(Vector3 place) => covers.TryGetValue(place, out var known) ? known : covers[place] = new();
        Material Of(string shader) => materials.TryGetValue(shader, out var known) ? known : materials[shader] = new(shader);
    }

    /// <summary>Applies the map's light and fog to the scene.</summary>
    public void ApplyLight()
    {
        SceneSettings.Daylight = Daylight;
        SceneSettings.Fog = Fog.HasValue;
        if (Fog is { } fog)
        {
            SceneSettings.FogMode = FogMode.Linear;
            SceneSettings.FogColor = fog.Color;
            SceneSettings.FogStart = fog.Start;
            SceneSettings.FogEnd = fog.End;
        }
    }

    Daylight Daylight => Time switch { "dusk" => Daylight.Dusk, "night" => Daylight.Night, "cave" => Daylight.Cave, _ => Daylight.Day };

    /// <summary>Writes the map in the format that <see cref="Read"/> expects, beginning with the ground.</summary>
    public void Write(BinaryWriter to)
    {
        Ground.Write(to);
        to.Write(Mark);
        to.Write(Time);
        to.Write(Fog.HasValue);
        if (Fog is { } fog)
            Write(to, new Vector4(fog.Color.R, fog.Color.G, fog.Color.B, 1), fog.Start, fog.End);
        to.Write(Meshes.Length);
        foreach (var mesh in Meshes)
            MeshFile.Write(to, mesh);
        to.Write(Things.Length);
        foreach (var thing in Things)
        {
            to.Write((ushort)thing.Mesh);
            to.Write(thing.Shader);
            Write(to, new Vector4(thing.Position, thing.Yaw), thing.Scale, thing.DrawDistance);
            to.Write(thing.CastsShadow);
            Write(to, new Vector4(thing.Spin, 0), 0, 0);
        }
        to.Write(Patches.Length);
        foreach (var patch in Patches)
        {
            to.Write((ushort)patch.Mesh);
            to.Write(patch.DrawDistance);
            to.Write(patch.Places.Length);
            to.Write(MemoryMarshal.AsBytes(patch.Places.AsSpan()));
        }
        to.Write(Lamps.Length);
        to.Write(MemoryMarshal.AsBytes(Lamps.AsSpan()));
        to.Write(Picture?.Width ?? 0);
        var pixels = Picture?.Pixels ?? [];
        to.Write(pixels.Length);
        to.Write(MemoryMarshal.AsBytes(pixels.AsSpan()));
    }

    /// <summary>Reads a map that the content tool has built; throws for other versions of the format.</summary>
    public static MapScene Read(BinaryReader from)
    {
        var ground = MapGround.Read(from);
        if (from.ReadUInt32() != Mark)
            throw new InvalidDataException($"What is seen of map '{ground.Name}' has another version. Building the content again mends it.");
        var time = from.ReadString();
        (Color, float, float)? fog = null;
        if (from.ReadBoolean())
        {
            var (color, start, end) = ReadValues(from);
            fog = ((Color)color, start, end);
        }
        var meshes = new Mesh[from.ReadInt32()];
        for (var i = 0; i < meshes.Length; i++)
            meshes[i] = MeshFile.Read(from);
        var things = new MapThing[from.ReadInt32()];
        for (var i = 0; i < things.Length; i++)
        {
            var (mesh, shader, (place, scale, distance)) = (ReadMesh(), from.ReadString(), ReadValues(from));
            things[i] = new(mesh, shader, place.AsVector3(), place.W, scale, distance, from.ReadBoolean(), ReadValues(from).Item1.AsVector3());
        }
        var patches = new MapPatch[from.ReadInt32()];
        for (var i = 0; i < patches.Length; i++)
            patches[i] = new(ReadMesh(), from.ReadSingle(), MeshFile.ReadBlock<MeshPlace>(from, ground.Name));
        var lamps = MeshFile.ReadBlock<MapLamp>(from, ground.Name);
        return new(ground) { Time = time, Fog = fog, Meshes = meshes, Things = things, Patches = patches, Lamps = lamps, Picture = ReadPicture(from.ReadInt32()) };

        Texture? ReadPicture(int width)
        {
            var pixels = MeshFile.ReadBlock<uint>(from, ground.Name);
            return width <= 0 || pixels.Length == 0 || pixels.Length % width != 0 ? null : new Texture(width, pixels, ground.Name);
        }

        int ReadMesh() => from.ReadUInt16() is var number && number < meshes.Length ? number
            : throw new InvalidDataException($"Map '{ground.Name}' names mesh {number}, but has only {meshes.Length}. Building the content again mends it.");
    }

    static void Write(BinaryWriter to, Vector4 first, float second, float third)
    {
        foreach (var value in (ReadOnlySpan<float>)[first.X, first.Y, first.Z, first.W, second, third])
            to.Write(value);
    }

    static (Vector4, float, float) ReadValues(BinaryReader from) =>
        (new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle()), from.ReadSingle(), from.ReadSingle());
}
