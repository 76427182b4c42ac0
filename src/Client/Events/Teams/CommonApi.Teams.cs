public partial class CommonApi
{
    /// <summary>Requests the teams that compete on the current map.</summary>
    public static TaskHandle GetLumoTeamDetailList(Action<LumoTeamGetTeamDetailResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new LumoTeamGetTeamDetailRequest());

    public static TaskHandle Event201509GetScoreStart(Action<Event201509GetScoreResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new Event201509GetScoreRequest());

    public static TaskHandle Event201509GetResultStart(Action<Event201509GetResultResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new Event201509GetResultRequest());

    public static TaskHandle Event201509GetRewardIconStart(Action<Event201509GetRewardIconResponse> callback, int character_no) =>
        NetManager.inst.ExchangePacket(callback, new Event201509GetRewardIconRequest(character_no));

    /// <summary>Requests the score of the player's guild in a guild battle.</summary>
    public static TaskHandle DyxGuildBattleGetScoreStart(Action<DyxGuildBattleGetScoreResponsePacket> callback) =>
        NetManager.inst.ExchangePacket(callback, new DyxGuildBattleGetScoreRequest());

    public static TaskHandle DyxGuildBattleGetResultStart(Action<DyxGuildBattleGetResultResponsePacket> callback) =>
        NetManager.inst.ExchangePacket(callback, new DyxGuildBattleGetResultRequest());
}
