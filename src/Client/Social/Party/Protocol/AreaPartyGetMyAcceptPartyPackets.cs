public sealed class AreaPartyGetMyAcceptPartyRequest : EmptyRequestPacket;

/// <summary>Conditions under which the player's party accepts players who are nearby in the real world.</summary>
public sealed class AreaPartyGetMyAcceptPartyResponse : ResponsePacket
{
    public PartyAcceptInfo AcceptInfo;

    public override void Body(Codec c)
    {
        c.I32(ref AcceptInfo.amount);
        c.I32(ref AcceptInfo.minLv);
        c.I32(ref AcceptInfo.maxLv);
        c.Str8(ref AcceptInfo.comment);
        c.Str8(ref AcceptInfo.password);
        c.I64(ref AcceptInfo.party_no);
        c.I32(ref AcceptInfo.minReincarnation);
        c.I32(ref AcceptInfo.maxReincarnation);
        c.I32(ref AcceptInfo.min_fighting_power);
        c.I32(ref AcceptInfo.max_fighting_power);
    }
}
