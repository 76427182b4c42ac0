using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Handles notifications from the server that only show a text to the player.</summary>
static class ChatLineNotifications
{
    [ModuleInitializer]
    internal static void Register()
    {
        Add("notify_new_guild_master_ans_no", ApplyCheckUI18);
        Add("notify_guild_recruit_start", () => StringTable.SystemUI17);
        Add("notify_guild_recruit_stop", () => StringTable.SystemUI18);
        NetManager.AddNotification("notify_full_disk", _ => NetManager.ShowNews(StringTable.DiskIsFull));
        NetManager.AddNotification("notify_whisper_absent", args =>
        {
            InformTextWindow.ShowText(StringTable.GetStringTable(WhisperChatUI11, Markup.Escape(args.Text(0))));
            GameSystem.inst.remark_window.KeepWhisper();
        });
        NetManager.AddNotification("notify_world_login_bonus", args =>
        {
            if (SceneManager.inst.NotifyEnable)
                OkDialog.Create(null, "", Markup.Escape(args.Text(0)));
        });
        NetManager.AddNotification("notify_idle_run_back", _ => NetManager.ShowNews(StringTable.BackFromBelow));
        NetManager.AddNotification("notify_lent_time_over", args =>
        {
            NetManager.ShowNews(string.Format(StringTable.LentTimeIsOver, GlobalResources.instance.itemData.Find(args.Int(0))?.fullName));
            CheckBar();
        });
        NetManager.AddNotification("notify_good_over", args =>
            NetManager.ShowNews(string.Format(StringTable.GoodIsOver, GlobalResources.instance.itemData.Find(args.Int(0))?.fullName)));
        NetManager.AddNotification("notify_chat_wait", _ => InformTextWindow.ShowText(StringTable.GetStringTable(ChatWindowUI27)));
        NetManager.AddNotification("exec_gain_exp_rate", args =>
        {
            StringTable.TableData? refusal = (ServerApiResult)(args.TryInt(0) ?? 0) switch
            {
                ServerApiResult.GAMEAPIRESULT_BEYOND_LIMIT_LEVEL => LevelUpUI1,
                ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER => ItemDetailUI46,
                _ => null,
            };
            if (refusal is { } text)
                InformTextWindow.ShowText(StringTable.GetStringTable(text), true, 1, 235 / 255f, 4 / 255f, 1);
        });
        NetManager.AddNotification("notify_skill_rests", args =>
            InformTextWindow.ShowText(string.Format(StringTable.OutOfBreath, GlobalResources.instance.skillItemData.Find(args.Int(0))?.fullName)));
        NetManager.AddNotification("notify_boost_over", _ => InformTextWindow.ShowText(StringTable.BoostIsOver));
        NetManager.AddNotification("notify_skill_forgotten", args =>
        {
            NetManager.ShowNews(string.Format(StringTable.SkillForgotten, GlobalResources.instance.skillItemData.Find(args.Int(0))?.fullName));
            CheckBar();
        });
        NetManager.AddNotification("notify_ruler_away", args =>
            InformTextWindow.ShowText(string.Format(StringTable.RulerComesBack, GlobalResources.instance.monsterData.Find(args.Int(0))?.monster_jname, args.Int(1))));
    }

    // Updates the shortcut bar, because the player may have lost a skill that is on it.
    static void CheckBar()
    {
        if (ShortCutManager.m_inst is { } bar)
            bar.StartTask(bar.ShortcutSkillLearningCheck());
    }

    static void Add(string key, StringTable.TableData text) => Add(key, () => StringTable.GetStringTable(text));

    static void Add(string key, Func<string> text) =>
        NetManager.AddNotification(key, args => NetManager.ShowNews(string.Format(text(), Markup.Escape(args.Text(0)))));
}
