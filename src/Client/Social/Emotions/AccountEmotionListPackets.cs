public sealed class AccountEmotionListRequestPacket : EmptyRequestPacket;

/// <summary>Gestures that the account has unlocked, in addition to those that everybody can use.</summary>
public sealed class AccountEmotionListResponsePacket : ResponsePacket
{
    public int[]? emotion_id = [];

    public override void Body(Codec c) => c.List32(ref emotion_id, (c, ref id) => c.I32(ref id));
}
