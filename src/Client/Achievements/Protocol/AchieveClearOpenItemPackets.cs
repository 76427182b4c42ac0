/// <summary>Completes an achievement immediately by using up an item.</summary>
public sealed class AchieveClearOpenItemRequest(int achieve_no) : RequestPacket
{
    public int achieve_no = achieve_no;

    public override void Body(Codec c) => c.I32(ref achieve_no);
}

public sealed class AchieveClearOpenItemResponse : ResultResponsePacket;
