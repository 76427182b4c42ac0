/*
 * Scatters trees, bushes and rocks over an area of a map. The methods that read a line hand
 * Scatter a second method, which decides at each random spot whether something is placed there, by
 * noise and by the distances that IsFree checks. Meshes are added to the map once for each name in
 * _shared, and _models shares them between maps. Spots have the x of the content files, which is
 * the negative of the game's x used by areas and _places.
 */
using ContentTool.Build;
using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

public sealed partial class MapReader
{
    const float CameraRoom = 11;

    /// <summary>
    /// Reads a forest: "forest COUNT AREA KIND ...". The first kind of tree is the most common, and the others grow in groves.
    /// </summary>
    void ScatterTrees(SourceLine line)
    {
        var count = (int)line.Positive("The number");
        var area = Area(line);
        var kinds = new List<string>();
        // Asks for a kind even if the line has ended, so that a missing kind is a fault here and
        // kinds[0] exists later.
        while (!line.IsEnd || kinds.Count == 0)
            kinds.Add(TreeKindOf(line));
        Scatter(count, area, (at, random) => AddForestTree(at, random, kinds));
    }

    static string TreeKindOf(SourceLine line) => line.Word("The kind of tree") is var kind && TreeKind.All.ContainsKey(kind) ? kind
        : throw line.Fault($"There is no tree '{kind}', only {string.Join(", ", TreeKind.All.Keys)}.");

    /// <summary>Reads bushes: "bushes COUNT AREA [KIND]".</summary>
    void ScatterBushes(SourceLine line)
    {
        var count = (int)line.Positive("The number");
        var area = Area(line);
        var kind = line.IsEnd ? "bush" : TreeKindOf(line);
        Scatter(count, area, (at, random) => AddBush(at, random, kind));
    }

    /// <summary>
    /// Reads rocks: the number of random positions to try, and their area. Only positions with suitable ground get a rock.
    /// </summary>
    void ScatterRocks(SourceLine line) => Scatter((int)line.Positive("The number"), Area(line), AddLooseRock);

    /// <summary>
    /// The count is also the seed, so each build gives the same spots, and another count moves them
    /// all. Methods that draw more numbers for an accepted spot shift the spots after it.
    /// </summary>
    static void Scatter(int count, (Vector2 Low, Vector2 High) area, Action<Vector2, Random> add)
    {
        var (low, high) = area;
        var random = new Random(count);
        for (var i = 0; i < count; i++)
            add(new(-float.Lerp(low.X, high.X, random.NextSingle()), float.Lerp(low.Y, high.Y, random.NextSingle())), random);
    }

    void AddForestTree(Vector2 at, Random random, List<string> kinds)
    {
        // Low noise leaves clearings. Only places added to _places so far keep their room.
        if (Noise.At(at.X * 0.07f + 3, 5, at.Y * 0.07f) < 0.42f || !IsFree(at, 5, 2.6f, 5.5f, 2.6f) || _places.Exists(p => NeedsRoom(p, at)))
            return;
        var grove = Noise.At(at.X * 0.05f + 30, 8, at.Y * 0.05f);
        // In a grove, four in five trees take the kind that the noise picks, so neighbours tend to
        // match. With three kinds, a value of 0.67 gives 13 % 3 = 1, the second kind.
        var kind = grove > 0.6f && random.Next(5) > 0 ? kinds[(int)(grove * 20) % kinds.Count] : kinds[0];
        AddTree(kind, _land.Place(at.X, at.Y, -0.05f), float.Lerp(0.85f, 1.35f, random.NextSingle()));
    }

    /// <summary>
    /// Whether a spot must stay free of plants and rocks, because monsters appear there or the camera needs room behind arriving players.
    /// </summary>
    static bool NeedsRoom(MapPlace place, Vector2 at)
    {
        var away = Vector2.Abs(new Vector2(-at.X, at.Y) - new Vector2(place.Position.X, place.Position.Z));
        return place.Kind == "spawn" && away.X < place.Size.X / 2 && away.Y < place.Size.Z / 2 || place.Kind == "entrance" && away.Length() < CameraRoom;
    }

    void AddBush(Vector2 at, Random random, string kind)
    {
        if (Noise.At(at.X * 0.2f, 55, at.Y * 0.2f) > 0.5f && IsFree(at, 2.7f, 1.9f, 1.5f, 0.8f))
            PlaceTree(kind, _land.Place(at.X, at.Y, -0.12f), random.Next(360), float.Lerp(0.7f, 1.2f, random.NextSingle()), castsTrunk: false);
    }

    /// <summary>Smallest y component of the ground's normal at which a stone can lie. On steeper ground it would hang in the air.</summary>
    const float Steepest = 0.77f;

    void AddLooseRock(Vector2 at, Random random)
    {
        var shore = _land.ToShore(at.X, at.Y);
        // Less than 2 from the shore the noise is not asked, so rocks are denser there than
        // inland, where they lie in patches.
        if (shore > 0.2f && (shore < 2 || Noise.At(at.X * 0.15f, 66, at.Y * 0.15f) > 0.58f) && IsFree(at, 2.4f, 0.2f, 3.5f, 0.6f)
            && _land.Normal(at.X, at.Y).Y > Steepest)
            AddRock(_land.Place(at.X, at.Y, -0.10f), float.Lerp(0.35f, 1.25f, random.NextSingle()), random.Next(Rock.Kinds));
    }

    /// <summary>
    /// The distance from the square counts from its inner radius: if that is 10, a value of 5.5
    /// keeps trees beyond 15.5. IsBuilt asks about the map as it is at this moment, so the order of
    /// the lines matters.
    /// </summary>
    bool IsFree(Vector2 at, float fromRoad, float fromShore, float fromSquare, float fromOthers) =>
        _land.ToRoad(at.X, at.Y) > fromRoad && _land.ToEdge(at.X, at.Y) > 1.6f && _land.ToShore(at.X, at.Y) > fromShore
        && (_land.Square is not { } square || _land.ToSquare(at.X, at.Y) > square.Inner + fromSquare) && !_map.IsBuilt(at.X, at.Y, fromOthers);

    void AddTree(string kind, Vector3 at, float scale)
    {
        PlaceTree(kind, at, at.X * 57, scale, castsTrunk: true);
        _map.AddPillar(at, 0.3f * scale * TreeKind.All[kind].Girth, 2.5f, sides: 6);
    }

    void PlaceTree(string kind, Vector3 at, float turn, float scale, bool castsTrunk)
    {
        if (!_shared.TryGetValue(kind, out var crown))
        {
            // The seed shapes the tree, so it is part of the name under which maps share the
            // meshes. If _shared starts empty, the first kind gets 3 and the next one 5, because
            // each tree adds two entries.
            var seed = _shared.Count + 3;
            var meshes = _models.Find($"{kind} {seed}", () =>
            {
                var tree = new Tree(TreeKind.All[kind], seed);
                return [Sketch.ToMesh(kind + " trunk", null, (tree.Trunk(sides: 9), 0), (tree.Trunk(sides: 5), 24)), Sketch.ToMesh(kind, null, tree.Crown())];
            });
            // The trunk is added even for a bush, so that a crown found in _shared means that its
            // trunk is there too.
            var trunk = _map.Add(meshes[0]);
            _shared[kind] = crown = _map.Add(meshes[1]);
            _shared[kind + " trunk"] = trunk;
        }
        _map.Place(crown, "Crown", at, turn, scale);
        if (castsTrunk)
            _map.Place(_shared[kind + " trunk"], "Solid", at, turn, scale);
    }

    void AddRock(Vector3 at, float scale, int kind)
    {
        var name = "rock " + kind;
        if (!_shared.TryGetValue(name, out var mesh))
        {
            _shared[name] = mesh = _map.Add(_models.Find(name, () =>
            {
                var rock = Rock.Build(kind);
                return [Sketch.ToMesh(name, null, (rock, 0), (rock.Simplified(0.03f), 18))];
            })[0]);
        }
        _map.Place(mesh, "Solid", at, at.X * 57, scale, 100);
        _map.AddPillar(at, 0.6f * scale, 0.8f * scale, hasLid: true, sides: 6);
    }
}
