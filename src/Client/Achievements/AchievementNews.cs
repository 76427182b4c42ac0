using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Tells players about the achievements that they have just completed.</summary>
static class AchievementNews
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddSystemPacket<AchieveNotifyResponsePacket>(PacketType.PACKET_TYPE_ACHIEVE_NOTIFY, Clear);
        // The server sends rewards by itself if the player did not claim them in time.
        NetManager.AddNotification("notify_deed_paid", args =>
        {
            if (GameSystem.inst.achieveData.FindAchieveInfo(args.Int(0)) is { } info)
                GameSystem.inst.achieveData.ReceiptReward(info);
        });
    }

    static void Clear(AchieveNotifyResponsePacket news)
    {
        if (GlobalResources.instance.achievementData.Find(news.achive_no) is not { } achievement)
            return;
        Services.appsFlyerService.SendAchieve(achievement);
        GameSystem.inst.achieveData.AchieveClear(news.achive_no);
        if (achievement.hide == AchievementElement.NeverListed)
            return;
        GELM.Achievement.META.AchieveBuffCreate(achievement);
        TweenMessageManager.Instance.AddAchieveQueue(new(StringTable.GetStringTable(AchievementClearUI1, achievement.name), news.achive_no));
        PlayerController.inst?.AddEffectStock(PlayerController.EffectType.Achieve);
    }
}
