using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Triangles on a named layer, which block characters or on which characters can stand. Only their front sides have an effect.
/// </summary>
public sealed record MapSurface(string Layer, Vector3[] Corners, int[] Indices);

/// <summary>A named position on the map: an entrance, a portal, or the middle of an area with its size.</summary>
public sealed record MapPlace(string Kind, string Name, Vector3 Position, float Yaw, Vector3 Size);

/// <summary>
/// The part of a map that the game's rules need: heights, walls, water and named positions. It contains nothing that is drawn, so servers
/// load it as well.
/// </summary>
public sealed partial class MapGround
{
    const uint Mark = 0x3247504D;

    public required string Name { get; init; }

    /// <summary>Path of the map's music.</summary>
    public string Music { get; init; } = "";

    public required MapHeights Heights { get; init; }

    /// <summary>Walls, obstacles and water. The ground itself is stored as heights.</summary>
    public MapSurface[] Things { get; init; } = [];

    public MapPlace[] Places { get; init; } = [];

    /// <summary>Returns all named positions of a kind, in the order of the map's file.</summary>
    public IEnumerable<MapPlace> Find(string kind) => Places.Where(p => p.Kind == kind);

    /// <summary>Returns the position with this kind and name; null if there is none.</summary>
    public MapPlace? Find(string kind, string name) => Array.Find(Places, p => p.Kind == kind && p.Name == name);

    /// <summary>Writes this part of the map in the format that <see cref="Read"/> expects.</summary>
    public void Write(BinaryWriter to)
    {
        to.Write(Mark);
        to.Write(Name);
        to.Write(Music);
        Write(to, [Heights.Corner]);
        to.Write(Heights.Step);
        to.Write(Heights.Columns);
        Write(to, Heights.Values);
        Write<byte>(to, Heights.Floors);
        to.Write(Things.Length);
        foreach (var (layer, corners, indices) in Things)
        {
            to.Write(layer);
            Write<Vector3>(to, corners);
            Write<int>(to, indices);
        }
        to.Write(Places.Length);
        foreach (var place in Places)
        {
            to.Write(place.Kind);
            to.Write(place.Name);
            Write(to, [place.Position, place.Size]);
            to.Write(place.Yaw);
        }
    }

    /// <summary>Reads this part of a map from its file. The part with everything that is drawn follows in the same file.</summary>
    public static MapGround Read(BinaryReader from)
    {
        if (from.ReadUInt32() != Mark)
            throw new InvalidDataException("This is no map, or one of another version. Building the content again mends it.");
        var name = from.ReadString();
        var music = from.ReadString();
        var corner = MeshFile.ReadBlock<Vector2>(from, "map")[0];
        var heights = new MapHeights(corner, from.ReadSingle(), from.ReadInt32(), MeshFile.ReadBlock<float>(from, name))
        {
            Floors = MeshFile.ReadBlock<byte>(from, name),
        };
        var things = new MapSurface[from.ReadInt32()];
        for (var i = 0; i < things.Length; i++)
        {
            things[i] = new(from.ReadString(), MeshFile.ReadBlock<Vector3>(from, name), MeshFile.ReadBlock<int>(from, name));
            if (!MeshFile.AreBelow(things[i].Indices, things[i].Corners.Length))
                throw new InvalidDataException($"Map '{name}' names corners that are not there. Building the content again mends it.");
        }
        var places = new MapPlace[from.ReadInt32()];
        for (var i = 0; i < places.Length; i++)
        {
            var kind = from.ReadString();
            var called = from.ReadString();
            var vectors = MeshFile.ReadBlock<Vector3>(from, name);
            places[i] = new(kind, called, vectors[0], from.ReadSingle(), vectors[1]);
        }
        return new() { Name = name, Music = music, Heights = heights, Things = things, Places = places };
    }

    static void Write<T>(BinaryWriter to, ReadOnlySpan<T> block) where T : unmanaged
    {
        to.Write(block.Length);
        to.Write(MemoryMarshal.AsBytes(block));
    }
}
