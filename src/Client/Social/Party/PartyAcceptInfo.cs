/// <summary>A party that is looking for members, and its conditions for them.</summary>
public struct PartyAcceptInfo
{
    /// <summary>Seat (ID of a player on the current map) of the party's leader.</summary>
    public SeatNo seatNo;

    /// <summary>Number of members that the party is looking for.</summary>
    public int amount;
    public int minLv, maxLv;
    public string? comment;

    /// <summary>Password of the party. For other players' parties the server only reveals whether there is one.</summary>
    public string? password;
    public int leader_no;
    public string? leader_name;
    public int channel_no;
    public long party_no;
    public int minReincarnation, maxReincarnation;
    public int min_fighting_power, max_fighting_power;
}
