/// <summary>
/// Joins parts with different detail levels into one character mesh and checks the index count at
/// each distance.
/// </summary>
public sealed class MergedMeshTests
{
    [Fact]
    public void MergedCharacterMeshUsesDetailLevelsOfAllParts()
    {
        var bones = new Skeleton(new Bone("Hips", -1, default));
        var coat = Part(new(0, 12, 0), new(12, 6, 10), new(18, 3, 20));
        var buckle = Part(new(0, 6, 0), new(6, 3, 20));

        var body = MergedMesh.Join([coat, buckle, Part()], bones, new AvatarDisplay());

        // The result has a level for each distance that occurs in a part. The buckle has none at
        // 10, so it keeps its 6 indices from distance 0, and the part without levels always adds
        // its full 21.
        Assert.Equal([(0, 12 + 6 + 21), (10, 6 + 6 + 21), (20, 3 + 3 + 21)], body.Levels.ToArray().Select(l => ((int)l.Distance, l.IndexCount)));

        Mesh Part(params MeshLevel[] levels) => new("part", new MeshVertex[3], new int[21], levels) { Skeleton = bones };
    }
}
