using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

/// <summary>Announces that another player's raid has started, was won or was lost. Each event is announced once.</summary>
static class UserRaidNews
{
    enum NotifyType { Start, Clear, Fail }

    // Remembers the latest announcement, because it can arrive twice: after a lost connection, or if the player took part in the raid.
    static (int raid_uid, NotifyType type)? told;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() => told = null);
        NetManager.AddNotification("notify_user_raid_start", args =>
        {
            if (IsNew(args.TryInt(0), NotifyType.Start) && GlobalResources.instance.fieldData.Find(args.Int(1)) is { } field)
                Chat.AddSystemMessage(Show(GetStringTable(UserRaidNotify1, Markup.Escape(args.Text(3)), field.field_jname)));
        });
        NetManager.AddNotification("notify_user_raid_clear", args => Tell(args.TryInt(2), NotifyType.Clear, UserRaidNotify2, args.Int(0)));
        NetManager.AddNotification("notify_user_raid_acc_clear", args => Tell(args.TryInt(0), NotifyType.Clear, UserRaidNotify3, args.Int(1)));
        NetManager.AddNotification("notify_user_raid_share", args =>
        {
            if (IsNew(args.TryInt(0), NotifyType.Clear))
                Show(RaidShareSent);
        });
        NetManager.AddNotification("notify_user_raid_fail", args => Tell(args.TryInt(2), NotifyType.Fail, UserRaidNotify4, args.Int(0)));
    }

    static void Tell(int? uid, NotifyType type, TableData text, int index)
    {
        if (IsNew(uid, type))
            Show(GetStringTable(text, index));
    }

    static bool IsNew(int? uid, NotifyType type)
    {
        if (!SceneManager.inst.RaidNotifyEnable || uid is { } known && told == (known, type))
            return false;
        if (uid is { } raid)
            told = (raid, type);
        return true;
    }

    static string Show(string text)
    {
        InformTextWindow.ShowText(text, isDuplicationCheck: true);
        return text;
    }
}
