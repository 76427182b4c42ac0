using static BuffIconElement;
using static StringTable.TableData;

namespace GELM.Achievement;

// Temporary boosts that the player gets for achievements.
public static partial class META
{
    /// <summary>Shows a message and an effect for the boost that the player has just received for an achievement.</summary>
    public static void AchieveBuffCreate(AchievementElement ele)
    {
        if (AchievementBoost.Parse(ele.buff) is not { } boost)
            return;
        Chat.AddSystemMessage(StringTable.GetStringTable(boost.Target switch
        {
            Target.ALL_STATUS => AchievementClearUI2,
            Target.EXP => AchievementClearUI3,
            _ => AchievementClearUI4,
        }, boost.Amount));
        PlayerController.inst?.SetLoginBornusBuf((float)boost.Length.TotalSeconds, effCreate: true, boost.Target);
    }
}
