using ContentTool.Build;
using ContentTool.Models;
using ContentTool.Sounds;

namespace ContentTool.Maps;

// Objects and named positions on the map. Each has its own line in the map's text.
public sealed partial class MapReader
{
    bool ReadThing(SourceLine line)
    {
        if (ReadWay(line))
            return true;
        Action<SourceLine> read = line.Word("") switch
        {
            "entrance" or "portal" or "npc" => ReadPlace,
            "spawn" => ReadSpawn,
            "sound" => ReadSound,
            "effect" => ReadEffect,
            "model" => ReadModel,
            "kite" => ReadKite,
            "paving" => ReadPaving,
            "fountain" => ReadFountain,
            "house" => ReadHouse,
            "tower" => ReadTower,
            "lamp" => ReadLamp,
            "bunting" => ReadBunting,
            "stall" => ReadStall,
            "barrel" => ReadBarrel,
            "crate" => ReadCrate,
            "pot" => ReadPot,
            "fence" => ReadFence,
            "tree" => ReadTree,
            "rock" => ReadRock,
            "forest" => ScatterTrees,
            "bushes" => ScatterBushes,
            "rocks" => ScatterRocks,
            "meadow" => ReadMeadow,
            "water" => _ => Water.Build(_map),
            "backdrop" => _ => Backdrop.Build(_map, Spot(line)),
            var other => throw line.Fault($"Nobody understands '{other}'."),
        };
        read(line);
        return true;
    }

    /// <summary>Reads an entrance, a portal or the position of an NPC: its name, x and z, and the direction in which it faces.</summary>
    void ReadPlace(SourceLine line)
    {
        var kind = line.Kind;
        var name = line.Word("The name");
        var at = Spot(line);
        at.Y += _map.Raised(at.X, at.Z);
        if (_places.Exists(p => p.Kind == kind && p.Name == name))
            throw line.Fault($"There is a place '{kind} {name}' already.");
        _places.Add(new(kind, name, Sketch.Mirror(at), line.Float("The direction"), default));
        _map.Keep(at, 1.2f);
    }

    /// <summary>Reads an area where monsters appear: "spawn NAME x z", and the size of the area.</summary>
    void ReadSpawn(SourceLine line)
    {
        var name = line.Word("Who appears");
        var middle = Spot(line);
        _places.Add(new("spawn", name, Sketch.Mirror(middle), 0, new(line.Positive("The width"), 0, line.Positive("The depth"))));
    }

    void ReadSound(SourceLine line)
    {
        var path = Existing(line, line.Word("The path of the sound"), ScoreReader.FileOf);
        var source = Spot(line, 1);
        _places.Add(new("sound", path, Sketch.Mirror(source), 0, new(line.Positive("How far it is heard"))));
    }

    /// <summary>Reads a visual effect: "effect PATH x z", optionally with its height above the ground and its rotation.</summary>
    void ReadEffect(SourceLine line)
    {
        var path = Existing(line, line.Word("The path of the effect"), static path => $"effects/{path}.xml");
        var at = Spot(line);
        at.Y += line.HasNumber ? line.Float("") : 0;
        AddEffect(path, at, line.HasNumber ? line.Float("") : 0);
    }

    void AddEffect(string path, Vector3 at, float yaw) => _places.Add(new("effect", path, Sketch.Mirror(at), yaw, default));

    string Existing(SourceLine line, string path, Func<string, string> fileOf) =>
        File.Exists(Path.Combine(_models.Content, fileOf(path))) ? path : throw line.Fault($"There is no {fileOf(path)}.");

    void ReadTree(SourceLine line) => AddTree(TreeKindOf(line), Spot(line, -0.05f), line.HasNumber ? line.Positive("") : 1);

    void ReadRock(SourceLine line) => AddRock(Spot(line, -0.1f), line.Positive("The size"), _map.Things.Count * 7 % Rock.Kinds);

    void ReadMeadow(SourceLine line)
    {
        var (low, high) = Area(line);
        Meadow.Build(_map, low, high);
    }
}
