/*
 * Checks Course.Nearest at random points against a plain search over all pieces of two separate
 * paths.
 */
using ContentTool.Maps;

namespace ContentTool.Tests.Maps;

public sealed class CourseTests
{
    [Fact]
    public void NearestPointOfPathIsFoundFromAnywhere()
    {
        var pieces = Course.Through([new(0, 0), new(30, 8), new(24, 40), new(-20, 33)]).Concat(Course.Through([new(60, 0), new(52, 30)])).ToList();
        var course = new Course(pieces);
        var random = new Random(1);
        for (var i = 0; i < 500; i++)
        {
            var p = new Vector2(random.NextSingle(), random.NextSingle()) * 260 - new Vector2(110);
            // Tries 201 points on each piece. The nearest of them can be slightly too far away,
            // never too near, hence the tolerance of 0.02 below.
            var nearest = pieces.Min(piece => Enumerable.Range(0, 201).Min(step => Vector2.Distance(p, Vector2.Lerp(piece.From, piece.To, step / 200f))));
            var (distance, place) = course.Nearest(p);
            Assert.Equal(nearest, distance, 0.02f);
            Assert.Equal(distance, Vector2.Distance(p, place), 0.001f);
        }
    }
}
