using static BuffExElement;

namespace LocalServer;

// Its skills may be stronger for a while, which costs job experience each second.
public sealed partial class Player
{
    const double PayTime = 1;

    double _paid;

    public bool IsBoosted { get; set; }

    public static int BoostPrice(Server server) => server.Tables.constData.skillBoostConsumeJexpPerSec;

    void PayForBoost(double now)
    {
        if (!IsBoosted)
            _paid = now;
        if (now - _paid < PayTime)
            return;
        _paid += PayTime;
        var price = BoostPrice(Session.Server);
        if (IsAlive && Character.JobExp >= price)
        {
            Character.JobExp -= price;
            IsUnsaved = true;
            return;
        }
        IsBoosted = false;
        Session.Send(new SkillBoostStopNoticePacket { result = ServerApiResult.GAMEAPIRESULT_OK });
        ShowStatus();
    }

    float Boost(SkillFacts facts, BuffExEffectType kind) => IsBoosted ? Session.Server.Skills.Gain(Character, facts.No, kind) : 0;
}
