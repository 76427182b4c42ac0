using static BuffExElement;

namespace LocalServer;

// Boosts of a player's skills, which cost job experience each second.
public sealed partial class Player
{
    const double PayTime = 1;

    double _paid;
    int[] _toldBoosted = [];

    public bool IsBoosted { get; set; }

    int[] BoostedSkills => !IsBoosted ? []
        : [.. Session.Server.Skills.AtHand(Character).Where(no => Session.Server.Tables.skillItemData.Find(no) is { skillboost_buff_id: > 0 })];

    public static int BoostPrice(Server server) => server.Tables.constData.skillBoostConsumeJexpPerSec;

    /// <summary>Tells the client which skills are boosted.</summary>
    public void ShowBoost()
    {
        _toldBoosted = BoostedSkills;
        Session.Send(new SkillBoostInfoResponsePacket { SkillBoostState = IsBoosted ? SKILLBOOST_STATE.VALID : SKILLBOOST_STATE.NONE, SkillNoList = _toldBoosted });
    }

    void PayForBoost(double now)
    {
        if (!IsBoosted)
            _paid = now;
        if (now - _paid < PayTime)
            return;
        _paid += PayTime;
        // A boost costs nothing in towns, because there is nothing to fight.
        var price = Field.Rules is { isLobby: true } ? 0 : BoostPrice(Session.Server);
        if (IsAlive && Character.JobExp >= price)
        {
            if (price > 0)
            {
                Character.JobExp -= price;
                IsUnsaved = true;
                ShowStatus();
            }
            // Tells the client if the list of boosted skills has changed, because the character has learned a skill or changed its job.
            if (!BoostedSkills.SequenceEqual(_toldBoosted))
                LetAskForBoost();
            return;
        }
        IsBoosted = false;
        if (IsAlive)
            Session.Server.Presence.Notify(Character.No, "notify_boost_over");
        LetAskForBoost();
        ShowStatus();
    }

    // Makes the client ask whether the player's skills are boosted, and which ones.
    void LetAskForBoost() => Session.Send(new SkillBoostStopNoticePacket { result = ServerApiResult.GAMEAPIRESULT_OK });

    float Boost(SkillFacts facts, BuffExEffectType kind) => IsBoosted ? Session.Server.Skills.Gain(Character, facts.No, kind) : 0;
}
