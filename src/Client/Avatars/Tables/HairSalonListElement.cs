/// <summary>
/// Reads an option at hairdressers as an ID followed by quest, item, quantity and price. Fields
/// first lets the subclass read the ID, since each kind keeps it in its own field and refers to a
/// different table, and then reads the common rest. The ID property gives shared code such as
/// HairSalonListData.Find access to that field.
/// </summary>
public abstract class HairSalonListElement : IHairSatonTypeElement, ITableRecord
{
    public int clear_quest, item_no, item_cnt, price;

    public abstract int ID { get; }
    public int ClearQuest => clear_quest;
    public int ItemNo => item_no;
    public int ItemCount => item_cnt;
    public int Price => price;

    public void Fields(RecordCodec c)
    {
        Id(c);
        c.I32(ref clear_quest, "Quests");
        c.I32(ref item_no, "Items");
        c.I32(ref item_cnt);
        c.I32(ref price);
    }

    /// <summary>
    /// Implementations must read exactly the ID, as one I32; otherwise the fields after it are
    /// taken from the wrong place.
    /// </summary>
    protected abstract void Id(RecordCodec c);
}

public sealed class HairSalonTypeListElement : HairSalonListElement
{
    public int hair_type_id;

    public override int ID => hair_type_id;

    protected override void Id(RecordCodec c) => c.I32(ref hair_type_id, "Hairtypes");
}

public sealed class HairSalonColorListElement : HairSalonListElement
{
    public int hair_color_id;

    public override int ID => hair_color_id;

    protected override void Id(RecordCodec c) => c.I32(ref hair_color_id, "HairRGBs");
}

public sealed class HairSalonFaceListElement : HairSalonListElement
{
    public int face_type_id;

    public override int ID => face_type_id;

    protected override void Id(RecordCodec c) => c.I32(ref face_type_id, "Facetypes");
}

public sealed class HairSalonSkinColorListElement : HairSalonListElement
{
    public int skin_color_id;

    public override int ID => skin_color_id;

    protected override void Id(RecordCodec c) => c.I32(ref skin_color_id, "SkinRGBs");
}
