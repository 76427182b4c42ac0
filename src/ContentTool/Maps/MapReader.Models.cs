using ContentTool.Build;
using ContentTool.Models;

namespace ContentTool.Maps;

public sealed partial class MapReader
{
    /// <summary>
    /// Objects farther than this many metres from the island's edge belong to the backdrop, which fades into the sky at a greater distance.
    /// </summary>
    const float FarAway = 25;

    /// <summary>Meshes of the models on this map, by name.</summary>
    readonly Dictionary<string, int> _meshes = [];

    /// <summary>Reads a model: "model NAME x z [turn] [size] [height above the ground]".</summary>
    void ReadModel(SourceLine line)
    {
        var name = line.Word("The name of the model");
        var at = Spot(line);
        var turn = line.HasNumber ? -line.Float("") : 0;
        at.Y += _map.Raised(at.X, at.Z);
        var size = line.HasNumber ? line.Positive("The size") : 1;
        at.Y += line.HasNumber ? line.Float("") : 0;
        var (whole, scenery, sways, reach, faults) = _models.Find(name) ?? throw line.Fault($"There is no model {SceneryModels.FileOf(name)}.");
        if (!_meshes.TryGetValue(name, out var mesh))
        {
            mesh = _meshes[name] = _map.Add(whole);
            foreach (var fault in faults)
                _report(fault);
        }
        if (_land.ToEdge(at.X, at.Z) < -FarAway)
        {
            _map.Place(mesh, "Backdrop", at, turn, size, 0, castsShadow: false);
            return;
        }
        // Large objects are visible at any distance.
        _map.Place(mesh, sways ? "Cloth" : "Solid", at, turn, size, reach * size > 3.5f ? 0 : 30 + 30 * reach * size, spin: scenery.Spin);

        var rotation = SourceLine.Euler(0, turn, 0);
        Vector3 Place(Vector3 p) => at + Vector3.Transform(p * size, rotation);
        foreach (var (foot, radius, height, hasLid) in scenery.Posts)
            _map.AddPillar(Place(foot), radius * size, height * size, hasLid);
        foreach (var (foot, halfWidth, halfDepth, height, own) in scenery.Blocks)
            _map.AddBlock(Place(foot), halfWidth * size, halfDepth * size, height * size, turn + own);
        if (scenery.CanBeJumped)
        {
            var across = Vector3.Transform(Vector3.UnitZ, rotation);
            AddJumpOver(new(at.X, at.Z), new(across.X, across.Z));
        }
        foreach (var (seat, own) in scenery.Seats)
            _places.Add(new("chair", "", Sketch.Mirror(Place(seat)), -(turn + own), default));
        foreach (var (path, place) in scenery.Effects)
            AddEffect(path, Place(place), 0);
        _map.Lamps.AddRange(scenery.GetLamps(size, Place));
    }

    /// <summary>
    /// Reads a kite: "kite x z", the height at which its string is tied, the kite's position relative to that point, and its colours.
    /// </summary>
    void ReadKite(SourceLine line)
    {
        var foot = Spot(line);
        foot.Y += line.Float("Where the string is tied");
        var (flight, (cloth, light)) = (line.Vector("Where it flies"), Rgbs(line, "The colours"));
        _map.Place(Kite.Build(Sketch.Mirror(flight), cloth, light), "kite", "Cloth", foot, 0);
    }
}
