using static ServerApiResult;

namespace LocalServer;

/// <summary>Strengthens a character's skills for as long as it can pay with job experience.</summary>
public sealed class Boosts : Feature
{
    public Boosts(Server server) : base(server)
    {
        OnPlayer<BoostAllSkillRequestPacket>((player, _) =>
        {
            var result = player.IsBoosted ? GAMEAPIRESULT_BUFFEX_LIMIT_SAME_COUNT
                : player.Character.JobExp < Player.BoostPrice(server) ? GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP
                : GAMEAPIRESULT_OK;
            player.IsBoosted |= result == GAMEAPIRESULT_OK;
            player.Session.Send(new BoostAllSkillResponsePacket { Result = result, JobExp = player.Character.JobExp, ConsumeJexpPerSec = Player.BoostPrice(server) });
        });
        OnPlayer<CancelSkillBoostRequestPacket>((player, _) =>
        {
            Answer<CancelSkillBoostResponsePacket>(player, player.IsBoosted ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVAILD_PARAMETER);
            player.IsBoosted = false;
        });
        OnPlayer<SkillBoostInfoRequestPacket>((player, _) => player.ShowBoost());
    }
}
