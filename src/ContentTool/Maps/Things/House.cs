/*
 * Assembles a house from boxes and roof faces in one Sketch, around an origin on the ground in its
 * middle. Build creates a House, runs its Add methods and returns the sketch; BuildShape takes a
 * shorter path with one box for the walls. The methods share _random, so equal arguments repeat
 * the same house, but one more or one fewer draw changes the random details of what follows. Board
 * bends and shades its pieces with Lean and Shade, while pieces sent straight to _sketch.Box stay
 * straight and need a position that already allows for the lean.
 */
using ContentTool.Build;
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>Colours of a house: its plaster, two for the roof, and one for doors and shutters.</summary>
public readonly record struct HouseColors(Vector3 Wall, Vector3 Roof, Vector3 RoofLight, Vector3 Accent);

/// <summary>
/// A timber-framed house with a sagging roof. Every board, stone and shingle is a separate piece, and the walls lean outwards.
/// </summary>
public sealed partial class House
{
    static readonly Vector3 Timber = Land.Rgb(0x7a4f3c), Stone = Land.Rgb(0x9c9098), PaleStone = Land.Rgb(0xd5c8bd);

    readonly Sketch _sketch;
    readonly Random _random;
    /// <summary>
    /// Used directly where a choice must not depend on how many random numbers were drawn: the
    /// sides of door and chimney, and the wave in Lean.
    /// </summary>
    readonly int _seed;
    readonly bool _hasFewPieces, _isFlat;
    /// <summary>
    /// Half of the width and depth, but the full height of the walls.
    /// </summary>
    readonly float _halfWidth, _halfDepth, _height;
    readonly HouseColors _colors;

    House(int seed, Vector3 size, HouseColors colors, int coarseness)
    {
        // The levels add up: 1 sets only IsCoarse, 2 also _hasFewPieces, and 3 also _isFlat. Code
        // that finds _isFlat set can therefore rely on _hasFewPieces too.
        _sketch = new() { IsCoarse = coarseness > 0 };
        _hasFewPieces = coarseness > 1;
        _isFlat = coarseness > 2;
        _seed = seed;
        _random = new(seed);
        _colors = colors;
        _halfWidth = size.X / 2;
        _halfDepth = size.Z / 2;
        _height = size.Y;
    }

    /// <summary>
    /// Builds a house. The size consists of its width, the height of its walls and its depth; the door faces along z. Coarseness 1 leaves
    /// out the bevelled edges of boards and stones, 2 replaces them by fewer and larger ones, and 3 draws only the front faces of those.
    /// </summary>
    public static Sketch Build(int seed, Vector3 size, HouseColors colors, int coarseness)
    {
        var house = new House(seed, size, colors, coarseness);
        house.AddWalls();
        house.AddGables();
        house.AddRoof();
        house.AddDoor();
        house.AddWindows();
        house.AddChimney();
        // Has to follow the last Add method, because pieces added later would not be filtered.
        if (house._isFlat)
            house._sketch.Keep(house.FacesOutward);
        return house._sketch;
    }

    /// <summary>Returns the point where the chimney of a house of this size leaves the roof.</summary>
    public static Vector3 Chimney(int seed, Vector3 size) => new((seed % 2 == 0 ? 0.26f : -0.26f) * size.X, size.Y + size.X * 0.31f, size.Z * -0.175f);

    /// <summary>Builds only the walls and a plain roof, for houses far away and for shadows.</summary>
    public static Sketch BuildShape(int seed, Vector3 size, HouseColors colors)
    {
        var house = new House(seed, size, colors, coarseness: 2);
        // Ends the walls at the lowest point of the sagging roof: a height of 3 gives a half of
        // 1.42 and a top at 2.84.
        var half = (size.Y - RoofSag) / 2;
        house.Board(new(0, half, 0), new(house._halfWidth, half, house._halfDepth), 0, colors.Wall * 0.95f);
        house.AddGables();
        house.AddPlainRoof();
        return house._sketch;
    }

    /// <summary>
    /// Whether a triangle is visible from afar. The sides of pieces that stand out from a wall by only a few centimetres are not.
    /// </summary>
    bool FacesOutward(int a, int b, int c)
    {
        // The triangle is judged by its centre and by the normal of its first corner, which stands
        // for the whole face.
        var middle = (_sketch.Vertices[a].Position + _sketch.Vertices[b].Position + _sketch.Vertices[c].Position) / 3;
        var normal = _sketch.Vertices[a].Normal;
        var isBeside = MathF.Abs(middle.X) > _halfWidth - 0.01f;
        var isBefore = MathF.Abs(middle.Z) > _halfDepth - 0.01f;
        // Keeps whatever lies within the outline of the walls, faces that look up, and faces near
        // the eaves or higher that look down, such as the ceiling of the roof. Only upright faces
        // on or beyond the walls, and low ones that look down, go on to the test below.
        if (!isBeside && !isBefore || normal.Y > 0.5f || normal.Y < -0.5f && middle.Y > _height - 0.3f)
            return true;
        // Multiplying by the position makes one test serve both opposite walls. At x = -2.05 a
        // normal of -1 gives 2.05, more than 1.025, and is kept; a normal along z gives 0 there
        // and is dropped, unless the triangle also lies before the front or back wall.
        return isBeside && normal.X * middle.X > 0.5f * MathF.Abs(middle.X) || isBefore && normal.Z * middle.Z > 0.5f * MathF.Abs(middle.Z);
    }

    /// <summary>
    /// Takes one number from _random per call. Arguments are evaluated from left to right, so
    /// reordering calls within one statement also changes the house.
    /// </summary>
    float Any(float from, float to) => float.Lerp(from, to, _random.NextSingle());

    /// <summary>
    /// The stretch grows with the square of the height, from none at the ground to 7 % at the top
    /// of the walls, and stays there above it: a half width of 2 becomes 2.14. The sine adds a wave
    /// of up to 0.02 to x, which differs by seed.
    /// </summary>
    Vector3 Lean(Vector3 p)
    {
        var up = Math.Clamp(p.Y / _height, 0, 1);
        return new((p.X + 0.02f * MathF.Sin(p.Y * 2 + _seed)) * (1 + 0.07f * up * up), p.Y, p.Z * (1 + 0.07f * up * up));
    }

    /// <summary>Darkens walls near the ground and under the eaves.</summary>
    Vector3 Shade(Vector3 p, Vector3 normal, Vector3 color) =>
        color * (0.72f + 0.28f * Noise.Step(0, 0.9f, p.Y)) * (1 - 0.22f * Noise.Step(_height - 0.55f, _height, p.Y));

    /// <summary>
    /// Takes a position and half sizes before leaning, with the angles in degrees.
    /// </summary>
    void Board(Vector3 middle, Vector3 half, float bevel, Vector3 color, float x = 0, float y = 0, float z = 0) =>
        _sketch.Box(middle, half, bevel, color, SourceLine.Euler(x, y, z), Lean, Shade);

    void AddWalls()
    {
        // Several slices let the walls follow the curve of Lean; a single box has corners only at
        // its bottom and top.
        var slices = _isFlat ? 1 : 4;
        // The walls start at 0.25, behind the foundation, which reaches up to 0.445, and end below
        // the sagging roof. A height of 3 gives four slices of 0.6475, each made 0.004 larger at
        // both ends so that no seam shows.
        var slice = (_height - RoofSag - 0.25f) / slices;
        for (var i = 0; i < slices; i++)
            Board(new(0, 0.25f + (i + 0.5f) * slice, 0), new(_halfWidth, slice / 2 + 0.004f, _halfDepth), 0.004f, _colors.Wall * Any(0.985f, 1.01f));
        // The same sign picks front or back for pieces placed along z, and right or left for those
        // placed along x.
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            AddFoundation(side, isFront: true);
            AddFoundation(side, isFront: false);
            Board(new(0, _height - 0.06f, side * (_halfDepth + 0.02f)), new(_halfWidth + 0.16f, 0.10f, 0.10f), 0.03f, Timber);
            // Lies lower than the front and back beams by the sag, because the roof comes down
            // that far in the middle of the side walls.
            Board(new(side * (_halfWidth + 0.02f), _height - RoofSag - 0.14f, 0), new(0.10f, 0.10f, _halfDepth + 0.1f), 0.03f, Timber);
            foreach (var end in (ReadOnlySpan<int>)[1, -1])
            {
                Board(new(side * (_halfWidth + 0.01f), _height * 0.56f, end * (_halfDepth + 0.01f)), new(0.105f, _height * 0.40f, 0.105f), 0.03f, Timber);
                // The sign of end mirrors the two slanting braces of a wall.
                Board(new(side * (_halfWidth + 0.02f), _height * 0.60f, end * _halfDepth * 0.48f), new(0.06f, _height * 0.36f, 0.07f), 0.02f, Timber, x: -32 * end);
            }
        }
    }

    void AddFoundation(int side, bool isFront)
    {
        var (along, across) = isFront ? (_halfWidth, _halfDepth) : (_halfDepth, _halfWidth);
        // Rounds down, and the stones are then widened to fill the wall: with along = 2 there are
        // 7 stones of half width 0.286. A wall shorter than one stone gets a count of 0, and the
        // loop adds nothing.
        var count = (int)(along * 2 / (_isFlat ? 1.5f : _hasFewPieces ? 1.04f : 0.52f));
        var half = along / count;
        // One tall row replaces two low ones when flat; both reach from 0.015 to 0.445 above the
        // ground.
        var high = _isFlat ? 0.215f : 0.105f;
        for (var i = 0; i < (_isFlat ? count : count * 2); i++)
        {
            var row = i / count;
            // The first term spreads the centres evenly from end to end; the second shifts the
            // upper row by 0.3 of a half stone, so that the joints do not line up.
            var at = ((i % count + 0.5f) / count * 2 - 1) * along + i / count * half * 0.3f;
            var outward = side * (across + 0.03f);
            var height = 0.015f + high + row * 0.22f;
            Board(isFront ? new(at, height, outward) : new(outward, height, at), isFront ? new(half * 0.94f, high, 0.10f) : new(0.10f, high, half * 0.94f), 0.035f,
                Land.Mix(Stone, Land.Rgb(0xc4b8b2), _random.NextSingle()));
        }
    }

    void AddDoor()
    {
        // An even seed puts the door at negative x, and an odd one at positive x; Chimney chooses
        // the opposite side in both cases.
        var x = _seed % 2 == 0 ? -_halfWidth * 0.30f : _halfWidth * 0.28f;
        var front = _halfDepth + 0.02f;
        // Without bevels, single boards stand for the frame and the door. The door is set 0.02
        // further out than the frame, or the frame would hide it.
        if (_isFlat)
        {
            Board(new(x, 0.96f, front), new(0.64f, 0.90f, 0.06f), 0, Land.Mix(Stone, PaleStone, 0.5f));
            Board(new(x, 1.90f, front), new(0.40f, 0.12f, 0.06f), 0, Land.Mix(Stone, PaleStone, 0.6f));
            Board(new(x, 0.98f, front + 0.02f), new(0.45f, 0.80f, 0.06f), 0, _colors.Accent);
            Board(new(x, 0.10f, front + 0.36f), new(0.62f, 0.10f, 0.34f), 0, Stone * 1.1f);
            _sketch.Box(new(x + 0.86f, 1.80f, front + 0.30f), new(0.09f, 0.13f, 0.085f), 0, Land.Rgb(0xffd27a), glow: 0.9f);
            return;
        }
        for (var i = -2; i <= 2; i++)
        {
            // Gives the planks an arched top: 1.66 high in the middle and about 1.51 at i = 2 or
            // -2. The factor 0.85 keeps the outer ones from dropping the full 0.24.
            var height = 1.42f + 0.24f * MathF.Sqrt(1 - i * i / 4f * 0.85f);
            Board(new(x + i * 0.18f, 0.22f + height / 2, front + 0.035f), new(0.088f, height / 2, 0.045f), 0.015f, _colors.Accent * Any(0.92f, 1.05f));
        }
        for (var i = 0; i < 9; i++)
        {
            // Nine stones follow half an ellipse from 0 to 180 degrees, each turned by its own
            // angle so that it points away from the middle of the arch.
            var angle = i / 8f * MathF.PI;
            Board(new(x + MathF.Cos(angle) * 0.56f, 1.62f + MathF.Sin(angle) * 0.34f, front + 0.05f),
                new(0.085f, 0.075f, 0.085f), 0.03f, Pebble(), z: angle * 180 / MathF.PI);
        }
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            // Stones 0.34 high stand 0.36 apart, which leaves joints of 0.02. The top one ends at
            // 1.57, just below the middle of the arch's lowest stones.
            for (var i = 0; i < 4; i++)
                Board(new(x + side * 0.56f, 0.32f + i * 0.36f, front + 0.05f), new(0.09f, 0.17f, 0.085f), 0.03f, Pebble());
        }
        Board(new(x, 0.10f, front + 0.36f), new(0.62f, 0.10f, 0.34f), 0.04f, Stone * 1.1f);
        // Leaned as a whole by its centre, so this small piece follows the door but keeps its
        // shape.
        _sketch.Box(Lean(new(x + 0.25f, 0.95f, front + 0.11f)), new(0.035f), 0.02f, Land.Rgb(0xe9b04c));
        Board(new(x + 0.86f, 1.98f, front + 0.16f), new(0.025f, 0.025f, 0.16f), 0.01f, Timber * 0.7f);
        _sketch.Box(new(x + 0.86f, 1.78f, front + 0.30f), new(0.085f, 0.11f, 0.085f), 0.03f, Land.Rgb(0xffd27a), glow: 0.9f);
        _sketch.Box(new(x + 0.86f, 1.91f, front + 0.30f), new(0.11f, 0.03f, 0.11f), 0.02f, Timber * 0.6f);

        Vector3 Pebble() => Land.Mix(Stone, PaleStone, _random.NextSingle());
    }

    void AddWindows()
    {
        // These factors have to match those in AddDoor. The window goes to the other side of the
        // front: with an even seed the door is at -0.30 and the window at 0.345 of the half width.
        var doorSide = _seed % 2 == 0 ? -0.30f : 0.28f;
        AddWindow(Lean(new(-doorSide * _halfWidth * 1.15f, _height * 0.56f, _halfDepth)), 0);
        // The gable window is not passed through Lean, as its depth already contains the factor
        // 1.07 of the leaning gable.
        AddWindow(new(0, _height + _halfWidth * 0.36f + 0.12f, _halfDepth * 1.07f + 0.03f), 0);
        // A turn of 90 or -90 degrees makes the window's own z axis point out of the side wall.
        AddWindow(Lean(new(_halfWidth, _height * 0.56f, 0)), 90);
        AddWindow(Lean(new(-_halfWidth, _height * 0.56f, 0)), -90);
    }

    /// <summary>
    /// Pieces are given in the window's own axes, with x along the wall, y up and z out of it,
    /// relative to middle. The window is turned as a whole and not bent, so its parts keep their
    /// fit.
    /// </summary>
    void AddWindow(Vector3 middle, float turn)
    {
        var rotation = SourceLine.Euler(0, turn, 0);
        if (_isFlat)
        {
            Piece(0, 0, 0.05f, 0.37f, 0.43f, 0.05f, 0, Timber);
            // The four panes reach 0.11 out and the board behind them 0.10, so the board shows
            // between them as the bars of the window.
            foreach (var (side, up) in (ReadOnlySpan<(int, int)>)[(1, 1), (1, -1), (-1, 1), (-1, -1)])
                Piece(side * 0.15f, up * 0.18f, 0.06f, 0.13f, 0.165f, 0.05f, 0, Land.Rgb(0xf7c870), 0.55f);
            Piece(0.50f, 0, 0.05f, 0.135f, 0.38f, 0.028f, 0, _colors.Accent);
            Piece(-0.50f, 0, 0.05f, 0.135f, 0.38f, 0.028f, 0, _colors.Accent);
            Piece(0, -0.50f, 0.16f, 0.42f, 0.085f, 0.11f, 0, Timber * 1.1f);
            for (var i = 0; i < 4; i++)
                Piece(-0.30f + i * 0.2f, -0.35f, 0.16f, 0.09f, 0.07f, 0.08f, 0, Land.Rgb(i % 2 == 0 ? 0x5f9a50 : i == 1 ? 0xf28a90 : 0xfff0d2));
            return;
        }
        Piece(0, 0, 0.02f, 0.30f, 0.36f, 0.03f, 0.01f, Land.Rgb(0xf7c870), 0.55f);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            Piece(side * 0.32f, 0, 0.06f, 0.045f, 0.42f, 0.05f, 0.015f, Timber);
            Piece(0, side * 0.39f, 0.06f, 0.37f, 0.045f, 0.055f, 0.015f, Timber);
            Piece(side * 0.50f, 0, 0.05f, 0.135f, 0.38f, 0.028f, 0.015f, _colors.Accent);
            Piece(side * 0.50f, 0, 0.08f, 0.09f, 0.03f, 0.02f, 0.01f, _colors.Accent * 0.8f);
        }
        Piece(0, 0, 0.06f, 0.022f, 0.36f, 0.025f, 0.008f, Timber);
        Piece(0, 0.02f, 0.06f, 0.30f, 0.022f, 0.025f, 0.008f, Timber);
        Piece(0, -0.50f, 0.16f, 0.42f, 0.085f, 0.11f, 0.03f, Timber * 1.1f);
        // Fewer flowers are made 1.5 times as large, so that the box still looks full. The large
        // bevel of 0.8 of the size rounds each cube.
        for (var i = 0; i < (_hasFewPieces ? 5 : 13); i++)
        {
            var size = Any(0.045f, 0.075f) * (_hasFewPieces ? 1.5f : 1);
            var color = Land.Rgb(i % 3 == 0 ? 0x5f9a50 : i % 3 == 1 ? 0xf28a90 : 0xfff0d2);
            _sketch.Box(At(Any(-0.36f, 0.36f), -0.38f + Any(0, 0.10f), 0.16f + Any(-0.07f, 0.09f)),
                new(size), size * 0.8f, color, SourceLine.Euler(Any(0, 90), Any(0, 90), 0));
        }

        // Turns a point in the window's axes and moves it to its place in the house.
        Vector3 At(float x, float y, float z) => middle + Vector3.Transform(new(x, y, z), rotation);
        // Window panes glow in a warm colour at the bottom and in a pale one at the top.
        void Piece(float x, float y, float z, float halfX, float halfY, float halfZ, float bevel, Vector3 color, float glow = 0) =>
            _sketch.Box(At(x, y, z), new(halfX, halfY, halfZ), bevel, color, rotation, null,
                glow > 0 ? (p, _, _) => Land.Mix(Land.Rgb(0xe08a4a), Land.Rgb(0xffe3a0), Noise.Step(-0.3f, 0.4f, p.Y - middle.Y)) : null, glow);
    }

    void AddChimney()
    {
        // Chimney expects full sizes, hence the doubling. For an even seed, width 4, height 3 and
        // depth 5 it returns (1.04, 4.24, -0.875).
        var place = Chimney(_seed, new(_halfWidth * 2, _height, _halfDepth * 2));
        var rows = _isFlat ? 2 : 5;
        for (var row = 0; row < rows; row++)
        {
            // Shares a total height of 1.2 between the rows, so 2 or 5 rows give the same chimney.
            // It starts 0.47 below its place to reach into the roof.
            var half = 0.6f / rows;
            _sketch.Box(place + new Vector3(0, row * half * 2 - 0.47f + half, 0), new(0.27f - 0.04f * row / rows, half + 0.005f, 0.25f - 0.04f * row / rows), 0.035f,
                Land.Mix(Stone, Land.Rgb(0xb9836a), Any(0.2f, 0.8f)), SourceLine.Euler(0, Any(-3, 3), 0));
        }
        _sketch.Box(place + new Vector3(0, 0.88f, 0), new(0.33f, 0.06f, 0.31f), 0.03f, Stone);
    }
}
