using ContentTool.Build;
using ContentTool.Models;

namespace ContentTool.Maps;

public sealed partial class MapReader
{
    /// <summary>From these distances on nobody sees the cut edges of boards and stones, how many there are, and that there are any.</summary>
    const float NoEdges = 14, FewPieces = 24, MereShape = 110;

    static readonly Vector3 LampLight = new(2.6f, 1.45f, 0.55f);

    readonly Dictionary<string, int> _shared = [];
    int _houses;

    bool ReadThing(SourceLine line)
    {
        if (ReadWay(line))
            return true;
        switch (line.Word(""))
        {
            case "entrance" or "portal" or "npc":
                ReadPlace(line);
                break;
            case "spawn":
                var (name, middle) = (line.Word("Who appears"), Spot(line));
                _places.Add(new("spawn", name, Sketch.Mirror(middle), 0, new(line.Positive("The width"), 0, line.Positive("The depth"))));
                break;
            case "sound":
                var (sound, source) = (line.Word("The path of the sound"), Spot(line, 1));
                _places.Add(new("sound", sound, Sketch.Mirror(source), 0, new(line.Positive("How far it is heard"))));
                break;
            case "effect":
                var (effect, spot) = (line.Word("The path of the effect"), Spot(line));
                spot.Y += line.HasNumber ? line.Float("") : 0;
                AddEffect(effect, spot, line.HasNumber ? line.Float("") : 0);
                break;
            case "model":
                ReadModel(line);
                break;
            case "kite":
                ReadKite(line);
                break;
            case "paving":
                ReadPaving(line);
                break;
            case "fountain":
                var spring = Spot(line);
                _map.Place(_map.Add("fountain", (Fountain.Build(isCoarse: false), 0), (Fountain.Build(isCoarse: true), NoEdges)), "Solid", spring, 0, 1, 140);
                _map.Place(Fountain.Water(), "falling water", "Water", spring, 80, castsShadow: false);
                _map.AddPillar(spring, Fountain.Radius, 0.75f, hasLid: true, sides: 16);
                break;
            case "house":
                ReadHouse(line);
                break;
            case "tower":
                var (tower, scale) = (Spot(line, -0.05f), line.Positive("The size"));
                _map.Place(_map.Add("tower", (Tower.Build(isCoarse: false), 0), (Tower.Build(isCoarse: true), NoEdges), (Tower.BuildShape(), MereShape)), "Solid", tower, 0, scale, 0);
                _map.AddPillar(tower, Tower.Radius * scale, 10, sides: 12);
                break;
            case "lamp":
                ReadLamp(line);
                break;
            case "bunting":
                ReadBunting(line);
                break;
            case "stall":
                var (stall, turn) = (Spot(line, 0.05f), -line.Float("The turn"));
                _map.Place(Shared("stall", Street.Stall), "Solid", stall, turn);
                _map.AddBlock(stall, 1.25f, 0.7f, 0.9f, turn);
                break;
            case "barrel":
                var barrel = Spot(line, 0.03f);
                _map.Place(Shared("barrel", Street.Barrel), "Solid", barrel, barrel.X * 57);
                _map.AddPillar(barrel, 0.36f, 0.78f, hasLid: true);
                break;
            case "crate":
                var (crate, angle) = (Spot(line, 0.03f), -line.Float("The turn"));
                crate.Y += line.HasNumber ? line.Float("") : 0;
                _map.Place(Shared("crate", Street.Crate), "Solid", crate, angle);
                _map.AddBlock(crate, 0.33f, 0.33f, 0.6f, angle);
                break;
            case "pot":
                var (pot, plant) = (Spot(line, 0.03f), line.Has("rose") ? "rosepot" : "pot");
                _map.Place(Shared("flower pot", Street.Pot), "Solid", pot, 0);
                PlaceTree(plant, pot + new Vector3(0, 0.40f, 0), pot.X * 57, 1, castsTrunk: false);
                _map.AddPillar(pot, 0.45f, 1);
                break;
            case "fence":
                ReadFence(line);
                break;
            case "tree":
                AddTree(TreeKindOf(line), Spot(line, -0.05f), line.HasNumber ? line.Positive("") : 1);
                break;
            case "rock":
                AddRock(Spot(line, -0.1f), line.Positive("The size"), _map.Things.Count * 7 % Rock.Kinds);
                break;
            case "forest":
                ScatterTrees(line);
                break;
            case "bushes":
                ScatterBushes(line);
                break;
            case "rocks":
                ScatterRocks(line);
                break;
            case "meadow":
                var (low, high) = Area(line);
                Meadow.Build(_map, low, high);
                break;
            case "water":
                Water.Build(_map);
                break;
            case "backdrop":
                Backdrop.Build(_map, Spot(line));
                break;
            case var other:
                throw line.Fault($"Nobody understands '{other}'.");
        }
        return true;
    }

    /// <summary>entrance, portal, npc: NAME x z and the direction to look at.</summary>
    void ReadPlace(SourceLine line)
    {
        var kind = line.Kind;
        var (name, at) = (line.Word("The name"), Spot(line));
        at.Y += _map.Raised(at.X, at.Z);
        if (_places.Exists(p => p.Kind == kind && p.Name == name))
            throw line.Fault($"There is a place '{kind} {name}' already.");
        _places.Add(new(kind, name, Sketch.Mirror(at), line.Float("The direction"), default));
        _map.Keep(at, 1.2f);
    }

    void ReadPaving(SourceLine line)
    {
        var (middle, inner, rings) = (Spot(line), line.Positive("The inner radius"), (int)line.Positive("The rings"));
        _map.Place(Street.Paving(inner, rings), "paving", "Ground", middle, 120, castsShadow: false);
        var reach = inner + (rings - 0.5f) * 0.66f;
        var below = _map.Raised;
        _map.Raised = (x, z) => Vector2.Distance(new(x, z), new(middle.X, middle.Z)) < reach ? 0.055f : below(x, z);
    }

    /// <summary>house x z, width, height of the walls, depth, plaster, roof..light, doors. It looks at the middle of the square, or where it is turned.</summary>
    void ReadHouse(SourceLine line)
    {
        var (at, size) = (Spot(line, -0.05f), line.Vector("The size"));
        var wall = Rgb(line, "The plaster");
        var (roof, light) = Rgbs(line, "The roof");
        var colors = new HouseColors(wall, roof, light, Rgb(line, "The doors"));
        var turn = line.HasNumber ? -line.Float("") : TurnToSquare(at);
        var seed = 2 + _houses++;
        var house = _map.Add("house", (House.Build(seed, size, colors, coarseness: 0), 0), (House.Build(seed, size, colors, coarseness: 1), NoEdges),
            (House.Build(seed, size, colors, coarseness: 2), FewPieces), (House.BuildShape(seed, size, colors), MereShape));
        _map.Place(house, "Solid", at, turn, 1, 0);
        AddEffect("map/smoke", at + Vector3.Transform(House.Chimney(seed, size) + Vector3.UnitY, SourceLine.Euler(0, turn, 0)), 0);
        _map.AddBlock(at, size.X / 2 + 0.15f, size.Z / 2 + 0.15f, size.Y + size.X / 2, turn);
    }

    void AddEffect(string path, Vector3 at, float yaw) => _places.Add(new("effect", path, Sketch.Mirror(at), yaw, default));

    float TurnToSquare(Vector3 at)
    {
        var to = (_land.Square?.Middle ?? default) - new Vector2(at.X, at.Z);
        return MathF.Atan2(to.X, to.Y) * 180 / MathF.PI;
    }

    void ReadLamp(SourceLine line)
    {
        var at = Spot(line);
        // The arm is modelled along x and reaches over the square.
        var turn = TurnToSquare(at) - 90;
        _map.Place(Shared("lamp", Street.Lamp), "Solid", at, turn);
        _map.AddPillar(at, 0.19f, 2.8f);
        _map.Lamps.Add(new(Sketch.Mirror(at + Vector3.Transform(Street.LampGlass, SourceLine.Euler(0, turn, 0))), LampLight, 7.5f));
    }

    void ReadBunting(SourceLine line)
    {
        var (way, sketch) = (Way(line), new Sketch());
        var middle = _land.Place(way[0].X, way[0].Y);
        for (var i = 0; i < way.Count - 1; i++)
            Street.AddBunting(sketch, _land.Place(way[i].X, way[i].Y, 2.75f) - middle, _land.Place(way[i + 1].X, way[i + 1].Y, 2.75f) - middle);
        _map.Place(sketch, "bunting", "Foliage", middle, 90);
    }

    void ReadFence(SourceLine line)
    {
        var way = Way(line);
        var middle = _land.Place(way[0].X, way[0].Y);
        _map.Place(Street.Fence(_land, middle, way), "fence", "Solid", middle, 100);
        for (var i = 0; i < way.Count - 1; i++)
        {
            var (between, along) = ((way[i] + way[i + 1]) / 2, way[i + 1] - way[i]);
            _map.AddBlock(_land.Place(between.X, between.Y), 0.08f, along.Length() / 2, 1.2f, MathF.Atan2(along.X, along.Y) * 180 / MathF.PI, hasLid: false);
            var across = Vector2.Normalize(new(along.Y, -along.X)) * RunUp;
            AddJump(_land.Place(between.X - across.X, between.Y - across.Y), _land.Place(between.X + across.X, between.Y + across.Y));
        }
    }

    int Shared(string name, Func<bool, Sketch> build)
    {
        if (!_shared.TryGetValue(name, out var mesh))
            _shared[name] = mesh = _map.Add(name, (build(false), 0), (build(true), NoEdges));
        return mesh;
    }
}
