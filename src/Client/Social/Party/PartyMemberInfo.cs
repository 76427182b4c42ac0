public struct PartyMemberInfo
{
    public string? name;
    public int jobNo, lv;
    public int playerNo;
    public SeatNo seatNo;

    /// <summary>Current hit points and skill points as fractions of their maximum; 1 is full.</summary>
    public float hpRate, mpRate;
    public bool logined;
    public int login_channel;
    public byte autohunt_status;
}
