/*
 * Checks that a part measures exactly the same distance whether its cells are tiny or far larger
 * than the model. Forty random shapes go into two parts that differ only in cell size, and both
 * parts then measure the same random places. One seeded generator supplies the shapes first and
 * the places after them, so a failing seed can be run again.
 */
using ContentTool.Models;

namespace ContentTool.Tests.Models;

public class ClayPartTests
{
    /// <summary>
    /// Models look the same whatever the cell size is. With huge cells, every point is compared with all shapes. Small cells leave out some
    /// of the shapes, which must not change a single bit of the distance.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void SkippingDistantShapesDoesNotChangeModelSurface(int seed)
    {
        var random = new Random(seed);
        List<Shape> shapes = [.. Enumerable.Range(0, 40).Select(i => Some(random, i))];
        var small = new ClayPart("small") { Shapes = shapes, Cell = 0.02f }.Ready();
        var huge = new ClayPart("huge") { Shapes = shapes, Cell = 100 }.Ready();

        for (var i = 0; i < 50_000; i++)
        {
            var place = Place(random, 1.5f);
            // Comparing the bits allows no tolerance at all; even 0 and -0 would count as
            // different.
            Assert.Equal(BitConverter.SingleToInt32Bits(huge.Distance(place)), BitConverter.SingleToInt32Bits(small.Distance(place)));
        }
    }

    static Shape Some(Random random, int number)
    {
        var flat = random.Next(2) == 0;
        // The values are drawn in the order written here, so moving a line changes the shapes of
        // each seed. Numbers 0 to 5 add one shape of each kind value before any shape may cut.
        return new Shape
        {
            Kind = (ShapeKind)(number % 6),
            Use = number < 6 || random.Next(5) > 0 ? ShapeUse.Add : ShapeUse.Cut,
            Place = Place(random, 0.8f),
            End = Place(random, 0.8f),
            Size = new(Length(random), Length(random), Length(random)),
            Radius = Length(random) / 3,
            EndRadius = Length(random) / 3,
            Height = Length(random),
            Edge = 0.01f,
            Points = [.. Enumerable.Range(0, 9).Select(_ => Place(random, 0.8f))],
            Radii = [.. Enumerable.Range(0, 9).Select(_ => Length(random) / 5)],
            Turn = flat ? Quaternion.Identity : Quaternion.CreateFromYawPitchRoll(random.NextSingle(), random.NextSingle(), random.NextSingle()),
            FlatAlong = Vector3.UnitZ,
            Flatness = flat && number % 6 is 0 or 5 ? 0.4f : 1,
        }.Ready();
    }

    /// <summary>
    /// Stretches 0..1 to -reach..reach: 0.75 with a reach of 0.8 becomes 0.4.
    /// </summary>
    static Vector3 Place(Random random, float reach) => (new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One) * reach;

    static float Length(Random random) => 0.05f + random.NextSingle() * 0.2f;
}
