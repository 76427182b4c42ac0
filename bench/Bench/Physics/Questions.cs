/*
 * Builds one map of wavy ground and scattered pillars, then asks it for rays, character steps and
 * a search for ground. Except for that search, the benchmarks take their positions in turn from
 * one prepared list, so that no single spot decides the result. The random numbers have a fixed
 * seed, which gives the same map and places in each run.
 */
using BenchmarkDotNet.Attributes;

/// <summary>Measures raycasts and steps of characters on a map with 80,000 triangles of ground and 20,000 triangles of objects.</summary>
[MemoryDiagnoser]
public class Questions
{
    const int Size = 201, Things = 2000;

    readonly List<Vector3> _places = [];
    CapsuleController _body = null!;
    int _at;

    [GlobalSetup]
    public void Build()
    {
        GameLoop.Reset();
        GameRandom.Seed(1);
        // 201 x 201 heights span 200 x 200 squares of two triangles each, 80,000 in all. The
        // heights stay between -4 and 4.
        var heights = Enumerable.Range(0, Size * Size).Select(i => MathF.Sin(i % Size * 0.1f) * MathF.Cos(i / Size * 0.13f) * 4);
        var corners = new List<Vector3>();
        var indices = new List<int>();
        for (var thing = 0; thing < Things; thing++)
        {
            var x = GameRandom.Range(0f, 200f);
            var z = GameRandom.Range(0f, 200f);
            // Each pillar has five walls of two triangles and no lid, so 2,000 pillars give 20,000
            // triangles.
            for (var side = 0; side < 5; side++)
            {
                var first = corners.Count;
                var a = side * MathF.Tau / 5;
                var b = (side + 1) * MathF.Tau / 5;
                corners.AddRange([new(x + MathF.Sin(a), -5, z + MathF.Cos(a)), new(x + MathF.Sin(a), 5, z + MathF.Cos(a)),
                    new(x + MathF.Sin(b), -5, z + MathF.Cos(b)), new(x + MathF.Sin(b), 5, z + MathF.Cos(b))]);
                indices.AddRange([first, first + 1, first + 2, first + 2, first + 1, first + 3]);
            }
        }
        new MapGround { Name = "bench", Heights = new(Vector2.Zero, 1, Size, [.. heights]), Things = [new("Ground", [.. corners], [.. indices])] }
            .AddColliders(new SceneObject("map"));
        for (var i = 0; i < 1024; i++)
            _places.Add(new(GameRandom.Range(0f, 200f), 0, GameRandom.Range(0f, 200f)));
        _body = new SceneObject("body").Add<CapsuleController>();
    }

    [Benchmark]
    public float? RayDown() => CommonUtilBase.GetGroundHeight(Next(), 1000);

    [Benchmark]
    public RayHit? RayAcross() => Physics.Ray(Next() with { Y = 3 }, new(1, -0.02f, 1), 50, 1 << 7);

    [Benchmark]
    public bool BodyStep()
    {
        // Starts above the highest ground, so the move of 10 downwards reaches it.
        _body.Transform.Position = Next() with { Y = 5 };
        _body.Move(new(0.07f, -10, 0.07f));
        return _body.IsGrounded;
    }

    /// <summary>The game's slowest single physics query: a character arrives at a point without ground.</summary>
    [Benchmark]
    public bool SearchForGround()
    {
        var at = new Vector3(-500, 0, -500);
        return CommonUtilBase.GetNearGroundPosition(ref at);
    }

    /// <summary>
    /// The mask wraps the index around the 1,024 places. It works only while their count is that
    /// power of two.
    /// </summary>
    Vector3 Next() => _places[_at++ & 1023];
}
