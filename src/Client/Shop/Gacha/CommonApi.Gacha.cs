public partial class CommonApi
{
    /// <summary>Requests the possible prizes of a prize draw that is paid with items.</summary>
    public static TaskHandle GameGachaListLineupStart_New(Action<GameGachaListLineupResponse.LineupData[]> dst, int gacha_no) =>
        NetManager.inst.ExchangePacketWithTrap<GameGachaListLineupResponse>(reply => dst(reply.dataS!), new GameGachaListRequest(gacha_no),
            reply => reply.gacha_no == gacha_no);

    /// <summary>Requests only the item IDs of the possible prizes.</summary>
    public static TaskHandle GameGachaListLineupStart(Action<int[]> dst, int gacha_no) =>
        GameGachaListLineupStart_New(prizes => dst(Array.ConvertAll(prizes, prize => prize.item_no)), gacha_no);

    public static TaskHandle GameGachaDoStart(Action<GameGachaDoResponse> dst, int gacha_no, bool do_set) =>
        NetManager.inst.ExchangePacket(dst, new GameGachaDoRequest(gacha_no, do_set));
}
