using static ServerApiResult;

namespace LocalServer;

// Titles that rankings gave, and the one that is worn.
public sealed partial class Rankings
{
    void Trophies()
    {
        OnPlayer<SoloRankingTrophyInfoRequestPacket>((player, request) => player.Session.Send(new SoloRankingTrophyInfoResponsePacket
        {
            trophyId = [.. (Server.Characters.Find(request.character_no)?.Trophies ?? []).Order()],
        }));
        OnPlayer<SoloRankingChangeTrophyRequestPacket>((player, request) => Answer<SoloRankingChangeTrophyResponsePacket>(player, Wear(player, request.trophy_id)));
    }

    ServerApiResult Wear(Player player, int trophy)
    {
        if (trophy != 0 && !player.Character.Trophies.Contains(trophy))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        player.Character.Trophy = trophy;
        Server.Characters.Save(player.Character);
        Looks.Renew(player);
        return GAMEAPIRESULT_OK;
    }
}
