using ContentTool.Build;
using ContentTool.Models;

namespace ContentTool.Maps;

// Lifts, rafts and jumps for players, and cutscenes that are played on the map.
public sealed partial class MapReader
{
    /// <summary>
    /// Seconds in an hour. The movement of platforms depends on the minutes and seconds of the server's clock, so it must repeat a whole
    /// number of times per hour.
    /// </summary>
    const float Hour = 3600;

    /// <summary>Distance in metres from a fence at which a jump over it begins and ends.</summary>
    const float RunUp = 1;

    /// <summary>Smallest distance in metres from an island's edge at which a jump may end.</summary>
    const float LandingRoom = 2 * ShoreWidth + 0.1f;

    bool ReadWay(SourceLine line)
    {
        if (line.Has("lookout"))
            ReadLookout(line);
        else if (line.Has("raft"))
            ReadRaft(line);
        else if (line.Has("scene"))
        {
            var path = line.Word("The path of the scene's template");
            var stage = Spot(line);
            _places.Add(new("scene", path, Sketch.Mirror(stage), line.Float("The turn"), default));
        }
        else
            return false;
        return true;
    }

    void BuildPiers()
    {
        _land.Piers = [.. _piers.Select(pier => new Pier(pier.From, pier.To, _land.Height(pier.From.X, pier.From.Y)))];
        foreach (var pier in _land.Piers)
            pier.Build(_map, Shared("pier", Pier.Draw));
    }

    void ReadLookout(SourceLine line)
    {
        var place = Spot(line);
        var turn = -line.Float("The turn");
        _map.Place(Lookout.Build(), "lookout", "Solid", place, 140, turn);
        _map.Place(Lookout.Flags(), "bunting", "Foliage", place, 90, turn);
        const float rail = 0.08f;
        AddPart(default, Lookout.Half, Lookout.Half, Lookout.Height);
        AddRamp();
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            AddPart(new(side * Lookout.Half, 0, 0), rail, Lookout.Half, Lookout.Height + Lookout.RailHeight);
            var beside = (Lookout.Half - Lookout.StairHalf) / 2;
            AddPart(new(side * (Lookout.Half - beside), 0, Lookout.Half), beside, rail, Lookout.Height + Lookout.RailHeight);
        }
        AddPart(new(0, 0, -Lookout.Half), Lookout.Half, rail, Lookout.Height + Lookout.RailHeight);
        foreach (var outward in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, -Vector3.UnitZ])
        {
            var foot = ToMap(outward * (Lookout.Half + RunUp));
            AddJump(ToMap(outward * (Lookout.Half - RunUp) + new Vector3(0, Lookout.Height, 0)), _land.Place(foot.X, foot.Z), isOneWay: true);
        }

        void AddPart(Vector3 middle, float halfWidth, float halfDepth, float height) => _map.AddBlock(ToMap(middle), halfWidth, halfDepth, height, turn);

        // Characters walk over the steps as on a slope. The slope continues below the platform, so that no character falls into a gap.
        void AddRamp()
        {
            var top = Lookout.Step(0);
            var foot = Lookout.Step(Lookout.Steps - 1);
            var side = new Vector3(Lookout.StairHalf, 0, 0);
            var inner = top with { Z = Lookout.Half - 0.1f };
            Vector3[] edges =
            [
                inner - side, inner + side, top - side, top + side, foot - side, foot + side, top with { Y = -1 } - side, top with { Y = -1 } + side,
            ];
            var corners = Array.ConvertAll(edges, ToMap);
            _map.AddSurface("Ground", corners, [0, 2, 1, 1, 2, 3, 2, 4, 3, 3, 4, 5, 2, 6, 4, 3, 5, 7]);
            for (var i = 0; i < Lookout.Steps; i += 2)
                _map.Keep(ToMap(Lookout.Step(i)), Lookout.StairHalf + 0.3f);
        }

        Vector3 ToMap(Vector3 part) => place + Vector3.Transform(part, SourceLine.Euler(0, turn, 0));
    }

    /// <summary>Lets players jump over an obstacle by tapping on the ground behind it, if there is enough room on both sides.</summary>
    void AddJumpOver(Vector2 middle, Vector2 across)
    {
        across = Vector2.Normalize(across) * RunUp;
        var (from, to) = (middle - across, middle + across);
        if (MathF.Min(_land.ToEdge(from.X, from.Y), _land.ToEdge(to.X, to.Y)) > LandingRoom)
            AddJump(_land.Place(from.X, from.Y), _land.Place(to.X, to.Y));
    }

    void AddJump(Vector3 from, Vector3 to, bool isOneWay = false)
    {
        var start = Sketch.Mirror(from);
        var way = Sketch.Mirror(to - from);
        _places.Add(new("jump", isOneWay ? "down" : "", start, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, new(1, way.Y, new Vector2(way.X, way.Z).Length())));
    }

    /// <summary>Reads a raft, which crosses the water and waits for a while at each end of its route.</summary>
    void ReadRaft(SourceLine line)
    {
        var name = line.Word("The name");
        var travel = line.Positive("The seconds of the way");
        var rest = line.Positive("The seconds at each end");
        var from = At(line);
        var to = At(line);
        if (Hour % (2 * (travel + rest)) != 0)
            throw line.Fault($"There and back take {2 * (travel + rest)} seconds. An hour must hold that a whole number of times.");
        _map.Add(name, (Raft.Build(), 0));
        var along = to - from;
        var yaw = -MathF.Atan2(along.Y, along.X) * 180 / MathF.PI;
        var time = 0f;
        foreach (var (end, wait) in (ReadOnlySpan<(Vector2, float)>)[(from, rest), (to, travel), (to, rest), (from, travel)])
        {
            AddStop(end, time);
            time += wait;
        }
        AddStop(from, time);

        void AddStop(Vector2 at, float second) =>
            _places.Add(new("floor", name, Sketch.Mirror(new(at.X, Water.Level + Raft.Draught, at.Y)), -yaw, new(second, 0, 0)));
    }
}
