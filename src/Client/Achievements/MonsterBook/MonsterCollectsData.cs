/// <summary>Table of the monsters in the monster book, in display order.</summary>
public sealed class MonsterCollectsData : DataParseAllDicAbstract<int, MonsterCollectsElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader =>
    {
        reader.ReadShortString();
        return reader.ReadInt();
    }, ReadElement, monster => monster.monster_no);

    public MonsterCollectsElement? Find(int monster_no) => FindInternal(monster_no);
}

public sealed class MonsterCollectsElement : TableSetMember, ITableRecord
{
    public string mesh_name = "";
    public int monster_no;

    /// <summary>ID of the camera settings for the monster's picture.</summary>
    public int preview_id;

    public void Fields(RecordCodec c)
    {
        c.Str8(ref mesh_name, "monsters");
        c.I32(ref monster_no, "Monsters");
        c.Skip(2 * TypeSize.INT_SIZE);
        c.I32(ref preview_id, "PreviewSettings");
    }

    public PreviewSettingElement? GetPreviewElement() => tables.previewSettingData.Find(preview_id);
}
