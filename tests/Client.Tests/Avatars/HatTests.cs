using static ItemElement.NewItemSubKind;

/// <summary>No hairstyle sticks out through any of the game's hats.</summary>
public sealed class HatTests : FieldTest
{
    const int Directions = 90, Rows = 25;
    const float Lowest = 1.6f, RowHeight = 0.01f;

    /// <summary>Number of visible spots of hair that are allowed. Nobody notices so few, and some hats have holes.</summary>
    const int Spots = 12;

    static readonly GlobalResources Tables = GlobalResources.instance;

    // Seen from every side, hair may begin only where the hat ends.
    [Fact]
    public void HairNeverShowsThroughHats()
    {
        WindowPreview.LoadTables(BuiltContent.Folder);
        var hairs = Enumerable.Range(0, 2).SelectMany(Tables.charaHairTypeList.FindAll).ToDictionary(hair => hair.name, hair => Outline(hair.resourcePath, "hairhat"));
        var hats = Tables.itemData.FindAll(item => item is { isHairWigDisp: false, isHairDisp: 1 }
            && (item.isHead || item.itemsubKind is COMPOSITE_HEAD_TOP or COMPOSITE_HEAD_TOP_UNDER or COMPOSITE_ALL));
        Assert.NotEmpty(hairs);
        Assert.NotEmpty(hats);
        Assert.Empty(
            from hat in hats
            let outline = Outline(hat.GetModelPath(0), "body")
            from hair in hairs
            let spots = CountSpots(outline, hair.Value)
            where spots > Spots
            select $"{hat.jpName} ({hat.itemNo}) on {hair.Key}: {spots}");
    }

    /// <summary>Counts the spots where hair is visible between two parts of the hat.</summary>
    static int CountSpots(float[,] hat, float[,] hair)
    {
        var spots = 0;
        for (var direction = 0; direction < Directions; direction++)
        {
            var isBelowHat = false;
            var seen = 0;
            for (var row = Rows - 1; row >= 0; row--)
            {
                if (hair[direction, row] > hat[direction, row])
                    seen++;
                else if (hat[direction, row] > 0)
                {
                    spots += isBelowHat ? seen : 0;
                    (isBelowHat, seen) = (true, 0);
                }
            }
        }
        return spots;
    }

    /// <summary>For each direction and height, the distance from the middle of the head to the model's surface.</summary>
    static float[,] Outline(string path, string name)
    {
        using var file = new BinaryReader(File.OpenRead(Path.Combine(BuiltContent.Folder, "assets", path + ".model")));
        var mesh = Array.Find(Model.Read(file).Meshes, mesh => mesh.Name == name)!;
        var (_, first, count) = mesh.LevelAt(0);
        var reach = new float[Directions, Rows];
        for (var i = first; i < first + count; i += 3)
        {
            var a = mesh.Vertices[mesh.Indices[i]].Position;
            var b = mesh.Vertices[mesh.Indices[i + 1]].Position - a;
            var c = mesh.Vertices[mesh.Indices[i + 2]].Position - a;
            if (a.Y < Lowest - 0.2f)
                continue;
            var steps = 1 + (int)(MathF.Max(b.Length(), c.Length()) / (RowHeight / 2));
            for (var along = 0; along <= steps; along++)
            {
                for (var across = 0; across <= steps - along; across++)
                    Reach(a + (b * along + c * across) / steps);
            }
        }
        return reach;

        void Reach(Vector3 point)
        {
            var row = (int)MathF.Floor((point.Y - Lowest) / RowHeight);
            if (row is < 0 or >= Rows)
                return;
            var direction = (int)((MathF.Atan2(point.X, point.Z) / MathF.Tau + 1) * Directions) % Directions;
            reach[direction, row] = MathF.Max(reach[direction, row], new Vector2(point.X, point.Z).Length());
        }
    }
}
