/// <summary>
/// Fetches the party's bonus figures with a request that adds no fields of its own.
/// </summary>
public sealed class PartyGetBonusInfoRequest : EmptyRequestPacket;

/// <summary>Bonuses in percent for a full party and for a party link.</summary>
public sealed class PartyGetBonusInfoResponse : ResponsePacket
{
    public int fullPartyExpPercentage, fullPartyJobExpPercentage, fullPartyDropPercentage, linkBuffExpPercentage;
    public int linkBuffJobExpPercentage, linkBuffDropPercentage;
    public int[]? partyBuffSkillItemS = [];

    public override void Body(Codec c)
    {
        // Nothing in the body names the fields, so the order of these calls is the format: six
        // integers, then the list. Swapping two of them would silently exchange two bonuses.
        c.I32(ref fullPartyExpPercentage);
        c.I32(ref fullPartyJobExpPercentage);
        c.I32(ref fullPartyDropPercentage);
        c.I32(ref linkBuffExpPercentage);
        c.I32(ref linkBuffJobExpPercentage);
        c.I32(ref linkBuffDropPercentage);
        c.List32(ref partyBuffSkillItemS, (c, ref value) => c.I32(ref value));
    }
}
