/// <summary>Reports that the combat power of the player's own character has changed.</summary>
public sealed class InspectionNotifyResponsePacket : ResponsePacket
{
    public int oldInspection, nowInspection;
    public float oldEquipRank, nowEquipRank;

    public override void Body(Codec c)
    {
        c.I32(ref oldInspection);
        c.I32(ref nowInspection);
        c.F32(ref oldEquipRank);
        c.F32(ref nowEquipRank);
    }
}
