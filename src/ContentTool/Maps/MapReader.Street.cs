/*
 * Turns the lines for town objects into meshes, obstacles and lights on the map. Each reader takes
 * its values from the line in the order they are written, so the order of the calls is the syntax
 * of the text. It then places a mesh with coarser levels for greater distances, and most readers
 * add a simple wall shape for collisions, which must get the same position and turn as the mesh.
 * Houses are built anew for each line, while small objects share one mesh through Shared.
 */
using ContentTool.Build;
using ContentTool.Models;

namespace ContentTool.Maps;

// Buildings and objects of towns.
public sealed partial class MapReader
{
    /// <summary>
    /// Distances in metres from which boards and stones lose detail: first their bevelled edges, then some of the pieces, then their
    /// thickness, and finally all pieces.
    /// </summary>
    public const float NoEdges = 14, FewPieces = 24, FlatPieces = 34, MereShape = 450;

    static readonly Vector3 LampLight = new(2.6f, 1.45f, 0.55f);

    /// <summary>
    /// Indices of meshes in the map, by the name given to Shared.
    /// </summary>
    readonly Dictionary<string, int> _shared = [];
    /// <summary>
    /// Number of houses read so far, from which each house gets its seed.
    /// </summary>
    int _houses;

    /// <summary>
    /// Reads paving: "paving x z", the inner radius and the number of rings, of which a fraction is
    /// cut off.
    /// </summary>
    void ReadPaving(SourceLine line)
    {
        var middle = Spot(line);
        var inner = line.Positive("The inner radius");
        var rings = (int)line.Positive("The rings");
        for (var part = 0; part < Street.PavingParts; part++)
            _map.Place(_map.Add("paving", (Street.Paving(inner, rings, part, isCoarse: false), 0), (Street.Paving(inner, rings, part, isCoarse: true), NoEdges)), "Ground", middle, distance: 120, castsShadow: false);
        // An inner radius of 3 and 5 rings reach 3 + 4.5 * 0.66 = 5.97 metres. The new function
        // falls back on the previous one outside this circle, so earlier paving stays raised.
        // Places and models ask for the height while they are read, so their lines must follow the
        // paving they stand on.
        var reach = inner + (rings - 0.5f) * 0.66f;
        var below = _map.Raised;
        _map.Raised = (x, z) => Vector2.Distance(new(x, z), new(middle.X, middle.Z)) < reach ? 0.055f : below(x, z);
    }

    /// <summary>
    /// The water is a thing of its own because it has another shader, casts no shadow and
    /// disappears at a shorter distance than the basin.
    /// </summary>
    void ReadFountain(SourceLine line)
    {
        var at = Spot(line);
        _map.Place(_map.Add("fountain", (Fountain.Build(isCoarse: false), 0), (Fountain.Build(isCoarse: true), NoEdges)), "Solid", at, 0, 1, 140);
        _map.Place(_map.Add("falling water", (Fountain.Water(sides: 7), 0), (Fountain.Water(sides: 3), NoEdges)), "Water", at, distance: 80, castsShadow: false);
        _map.AddPillar(at, Fountain.Radius, 0.75f, hasLid: true, sides: 16);
    }

    /// <summary>
    /// Reads a house: "house x z", width, height of the walls, depth, plaster colour, roof colours as dark..light, and door colour. The
    /// house faces the middle of the square unless the line gives a rotation.
    /// </summary>
    void ReadHouse(SourceLine line)
    {
        var at = Spot(line, -0.05f);
        var size = line.Vector("The size");
        var wall = Rgb(line, "The plaster");
        var (roof, light) = Rgbs(line, "The roof");
        var colors = new HouseColors(wall, roof, light, Rgb(line, "The doors"));
        var turn = line.HasNumber ? -line.Float("") : TurnToSquare(at);
        // The first house gets seed 2, the next 3. All levels and the chimney must use the same
        // seed and size to fit together. A house line inserted before others changes the seeds of
        // those after it.
        var seed = 2 + _houses++;
        var house = _map.Add("house", (House.Build(seed, size, colors, coarseness: 0), 0), (House.Build(seed, size, colors, coarseness: 1), NoEdges),
            (House.Build(seed, size, colors, coarseness: 2), FewPieces), (House.Build(seed, size, colors, coarseness: 3), FlatPieces), (House.BuildShape(seed, size, colors), MereShape));
        // A distance of 0 keeps the house visible at any distance.
        _map.Place(house, "Solid", at, turn, 1, 0);
        AddEffect("map/smoke", at + Vector3.Transform(House.Chimney(seed, size) + Vector3.UnitY, SourceLine.Euler(0, turn, 0)), 0);
        // The obstacle is 0.15 wider than the house on each side and rises above the walls by half
        // the width: a house 6 wide with walls of 3 gets a block 6 high.
        _map.AddBlock(at, size.X / 2 + 0.15f, size.Z / 2 + 0.15f, size.Y + size.X / 2, turn);
    }

    /// <summary>
    /// Reads a tower: "tower x z" and its size, which scales both the mesh and the radius of the
    /// obstacle.
    /// </summary>
    void ReadTower(SourceLine line)
    {
        var at = Spot(line, -0.05f);
        var scale = line.Positive("The size");
        _map.Place(_map.Add("tower", (Tower.Build(isCoarse: false), 0), (Tower.Build(isCoarse: true), NoEdges), (Tower.BuildFlat(), FlatPieces), (Tower.BuildShape(), MereShape)), "Solid", at, 0, scale, 0);
        _map.AddPillar(at, Tower.Radius * scale, 10, sides: 12);
    }

    /// <summary>
    /// The turn is negated here and again in Place, so the thing keeps the number from the text,
    /// while AddBlock gets the angle in right-handed coordinates.
    /// </summary>
    void ReadStall(SourceLine line)
    {
        var at = Spot(line, 0.05f);
        var turn = -line.Float("The turn");
        _map.Place(Shared("stall", Street.Stall), "Solid", at, turn);
        _map.AddBlock(at, 1.25f, 0.7f, 0.9f, turn);
    }

    /// <summary>
    /// The turn comes from the position, so barrels at different x differ without a number in the
    /// text. The obstacle is round and needs no turn.
    /// </summary>
    void ReadBarrel(SourceLine line)
    {
        var at = Spot(line, 0.03f);
        _map.Place(Shared("barrel", Street.Barrel), "Solid", at, at.X * 57);
        _map.AddPillar(at, 0.36f, 0.78f, hasLid: true);
    }

    /// <summary>Reads a crate: "crate x z", its rotation, and its height above the ground if it stands on other crates.</summary>
    void ReadCrate(SourceLine line)
    {
        var at = Spot(line, 0.03f);
        var turn = -line.Float("The turn");
        at.Y += line.HasNumber ? line.Float("") : 0;
        _map.Place(Shared("crate", Street.Crate), "Solid", at, turn);
        // The lid is 0.6 above the crate's base, so a height of 0.6 in the line puts another crate
        // on top.
        _map.AddBlock(at, 0.33f, 0.33f, 0.6f, turn);
    }

    /// <summary>
    /// Reads a flower pot: "pot x z", optionally followed by "rose" for the other plant. One pillar
    /// without a lid surrounds pot and plant.
    /// </summary>
    void ReadPot(SourceLine line)
    {
        var at = Spot(line, 0.03f);
        var plant = line.Has("rose") ? "rosepot" : "pot";
        _map.Place(Shared("flower pot", Street.Pot), "Solid", at, 0);
        PlaceTree(plant, at + new Vector3(0, 0.40f, 0), at.X * 57, 1, castsTrunk: false);
        _map.AddPillar(at, 0.45f, 1);
    }

    void ReadLamp(SourceLine line)
    {
        var at = Spot(line);
        // The lamp's arm is modelled along x, so the lamp is rotated by 90 degrees to make the arm reach over the square.
        var turn = TurnToSquare(at) - 90;
        _map.Place(Shared("lamp", Street.Lamp), "Solid", at, turn);
        _map.AddPillar(at, 0.19f, 2.8f);
        // Unlike Place and AddPillar, the list of lamps does not convert coordinates, so the light
        // is mirrored here. It turns with the lamp to stay in its glass.
        _map.Lamps.Add(new(Sketch.Mirror(at + Vector3.Transform(Street.LampGlass, SourceLine.Euler(0, turn, 0))), LampLight, 7.5f));
    }

    /// <summary>
    /// The sketch is relative to the first point, where it is placed. A way of one point gives an
    /// empty sketch, which Place ignores.
    /// </summary>
    void ReadBunting(SourceLine line)
    {
        var way = Way(line);
        var sketch = new Sketch();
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
            var between = (way[i] + way[i + 1]) / 2;
            var along = way[i + 1] - way[i];
            // The block's depth runs along the fence. From (0, 0) to (4, 0) the middle is (2, 0),
            // half the depth is 2 and the turn is 90 degrees, which takes the z axis to the x
            // axis. The jump then goes across, along (0, -4), which AddJumpOver shortens.
            _map.AddBlock(_land.Place(between.X, between.Y), 0.08f, along.Length() / 2, 1.2f, MathF.Atan2(along.X, along.Y) * 180 / MathF.PI, hasLid: false);
            AddJumpOver(between, new(along.Y, -along.X));
        }
    }

    /// <summary>
    /// Returns the degrees that turn the z axis towards the middle of the square, or towards the
    /// origin if the land has no square. From (-10, 0) to the origin this is 90.
    /// </summary>
    float TurnToSquare(Vector3 at)
    {
        var to = (_land.Square?.Middle ?? default) - new Vector2(at.X, at.Z);
        return MathF.Atan2(to.X, to.Y) * 180 / MathF.PI;
    }

    /// <summary>
    /// Returns the index of a mesh and adds it to the map on the first call only. The name alone is
    /// the key, so a later call with the same name ignores its build function, which takes true for
    /// the coarse level.
    /// </summary>
    int Shared(string name, Func<bool, Sketch> build)
    {
        if (!_shared.TryGetValue(name, out var mesh))
            _shared[name] = mesh = _map.Add(_models.Find(name, () => [Sketch.ToMesh(name, null, (build(false), 0), (build(true), NoEdges))])[0]);
        return mesh;
    }
}
