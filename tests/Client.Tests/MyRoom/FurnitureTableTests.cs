/*
 * Loads one piece of furniture from table bytes, then gives the shared furniture table a picture
 * from which the cells that the piece covers are worked out.
 */
using static FurnitureData;

public sealed class FurnitureTableTests : GameTest
{
    static readonly FurnitureData Table = GlobalResources.instance.furnitureData;

    // Returns the bytes of a table file with one piece of furniture. It has the ID 7 and a footprint.
    static byte[] File()
    {
        // The values have no names in the file, so their order and the length size of each text
        // must match what the table reads.
        using var row = new BinaryStreamWriter();
        row.Write(7);
        row.Write("Table", isLongLen: false);
        row.Write((byte)PlacementCategory.kFloor);
        row.Write((short)TypeCategory.kFloorPedestal);
        foreach (var text in (string[])["room/table", "footprint/l", "item-table"])
            row.Write(text, isLongLen: false);
        row.Write(30);
        row.Write(0);
        row.Write("It stands.", isLongLen: true);
        foreach (var number in (float[])[1, 2, 3, 1, 2, 3, 0, 1, 0])
            row.Write(number);
        return TableFile.Write([row.ToBytes()]);
    }

    [Fact]
    public void FurnitureFootprintIsReadFromPictureTopDown()
    {
        Assert.True(Table.Create(File()));
        // Pieces wait under their picture path until the picture arrives.
        Assert.Equal([7], Table.grid_paths["footprint/l"]);
        var picture = new Texture(3, 2);
        // Pixel rows start at the bottom, so the last three values form the top grid row. A cell
        // counts if its colour channels reach 0xE6; a single 0xE5 makes it empty, and alpha is
        // ignored.
        picture.SetBlock(0, 0, 3, 2, [0xFFE6E6E6, 0xFFFFFFE5, 0, uint.MaxValue, uint.MaxValue, 0x00FFFFFF]);
        Table.SetGridFromTexture2D("footprint/l", picture);
        var table = Table.Find(7)!;
        Assert.Equal([[true, true, true], [true, false, false]], table.grid);
        Assert.Equal((3, 2, (byte)2, new Vector3(2, 1, 3), 2f), (table.grid_width, table.grid_height, table.grid_category, table.collider_center, table.name_height));
        // The path was already served, so a second picture changes nothing.
        Table.SetGridFromTexture2D("footprint/l", new Texture(1, 1));
        Assert.Equal(3, table.grid_width);
    }
}
