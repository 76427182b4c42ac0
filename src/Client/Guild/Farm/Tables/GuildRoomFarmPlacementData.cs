/// <summary>Table of the plots on guild farms. Each plot is shown as an NPC with a 3D model.</summary>
public sealed class GuildRoomFarmPlacementData : DataParseRecordListAbstract<int, GuildRoomFarmPlacementElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, place => place.facility_id);

    public GuildRoomFarmPlacementElement? Find(int facility_id, int kind, int index) =>
        FindInternal(facility_id).Find(place => place.kind == kind && place.index == index);
}

public sealed class GuildRoomFarmPlacementElement : ITableRecord
{
    public int facility_id, kind;

    /// <summary>Index of the plot among those of its kind, from 0.</summary>
    public int index;
    public int npc_id;

    public void Fields(RecordCodec c)
    {
        c.I32(ref facility_id, "GuildRoomFacility");
        c.I32(ref kind);
        c.I32(ref index);
        c.I32(ref npc_id, "NPCs");
    }
}
