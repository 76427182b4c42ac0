/// <summary>A party that looks for members, and whom it takes.</summary>
public struct PartyAcceptInfo
{
    /// <summary>Where its leader is, for those in the same field.</summary>
    public SeatNo seatNo;

    /// <summary>How many more it wants.</summary>
    public int amount;
    public int minLv, maxLv;
    public string? comment;

    /// <summary>Of others no more is known than that there is one.</summary>
    public string? password;
    public int leader_no;
    public string? leader_name;
    public int channel_no;
    public long party_no;
    public int minReincarnation, maxReincarnation;
    public int min_fighting_power, max_fighting_power;
}
