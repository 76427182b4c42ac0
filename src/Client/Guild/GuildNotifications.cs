using System.Runtime.CompilerServices;
using static PacketType;
using static StringTable.TableData;

/// <summary>Handles the server's notices about the player's guild, except for those that are only shown as chat lines.</summary>
static class GuildNotifications
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("guild_name_update", _ => NetManager.OnceASecond("guild_name_update", Reload));
        NetManager.AddNotification("notify_guild_info_change", _ => Show(StringTable.GetStringTable(GuildInfoUI18)));
        AddNews("notify_guild_sub_master_enable", () => StringTable.GetStringTable(GuildInfoUI19));
        AddNews("notify_guild_sub_master_disable", () => StringTable.GetStringTable(GuildInfoUI20));
        AddNews("notify_guild_info_master_change", () => StringTable.GetStringTable(GuildMasterTrustUI6));
        AddNews("notify_guild_levelup", () => StringTable.SystemUI45);
        // The guild window reloads its pages at every notice whose name contains "guild". This name does not contain it, because points
        // change often and each reload would scroll the lists back to the top.
        NetManager.AddNotification("notify_gp_change", args => GuildDataController.onPointsChanged.Raise(args.Long(0)));
        NetManager.AddNotification("notify_guild_skill", args =>
            Show(StringTable.GetStringTable(GuildSkillMenuUI6), GlobalResources.instance.guildSkillData.Find(args.Int(0))?.skill_name ?? ""));
        NetManager.AddNotification("notify_guild_room_open", _ =>
        {
            Show(StringTable.GetStringTable(GuildRoomCreateUI13));
            NetManager.inst.isGuildRoomOpen = true;
        });
        NetManager.AddNotification("notify_guild_add", args =>
        {
            Show(StringTable.SystemUI15, args.Text(0));
            GuildManager.JoinMemberGuildNameUpdate(args.Text(0));
        });
        NetManager.AddNotification("notify_guild_remove", args => GuildManager.JoinMemberGuildNameUpdate(args.Text(0)));
        NetManager.AddNotification("notify_guild_application", args =>
        {
            NetManager.ShowChatLine(string.Format(StringTable.SystemUI16, Markup.Escape(args.Text(0))));
            FriendManager.m_inst?.ApplyListAdd(args.Text(0));
        });
        // The rights are requested again instead of being read from the notice. So they are right even if an earlier notice was lost.
        NetManager.AddNotification("notify_character_changed_guild_permission", _ =>
        {
            Show(StringTable.SystemUI20);
            NetManager.OnceASecond(nameof(GuildManager.GetGuildPermmision), () => GuildManager.m_inst?.GetGuildPermmision());
        });
        NetManager.AddNotification("notify_character_removed_guild", args => Leave(args.Length > 0 ? args[0] : ""));
        NetManager.AddNotification("notify_new_guild_master_ask", args =>
        {
            NetManager.ShowChatLine($"{StringTable.GetStringTable(FriendManagerUI20)}\n{TutorialUtil.ForDevice(StringTable.GetStringTable(FriendManagerUI4))}");
            FriendManager.m_inst?.ApplyListAddGuildMaster(args.Text(0), args.TryInt(1) ?? 0);
        });
        NetManager.AddSystemPacket<GuildInvitePromptResponsePacket>(PACKET_TYPE_GUILD_INVITE_PROMPT,
            asked => FriendManager.m_inst?.AddGuildInviteInfo(asked.ask_chara_no, asked.ask_chara_name!, asked.ask_guild_no, asked.message!));
        NetManager.AddSystemPacket<GuildMergePromptResponsePacket>(PACKET_TYPE_GUILD_MERGE_PROMPT,
            packet => GuildMergeSystem.ExcuteSystemPacketEvent_PACKET_TYPE_GUILD_MERGE_PROMPT(PACKET_TYPE_GUILD_MERGE_PROMPT, packet));
        NetManager.AddSystemPacket<GuildMergeResultNotifiyResponsePacket>(PACKET_TYPE_GUILD_MERGE_RESULT_NOTIFIY,
            packet => GuildMergeSystem.ExcuteSystemPacketEvent_PACKET_TYPE_GUILD_MERGE_RESULT_NOTIFIY(PACKET_TYPE_GUILD_MERGE_RESULT_NOTIFIY, packet));
    }

    static void Reload()
    {
        if (!PlayerController.inst.Exists())
            return;
        PlayerController.inst.GuildInfoUpdate();
        GuildManager.m_inst?.GetGuildPermmision();
        GuildManager.m_inst?.GuildApplyCheck(isPlaying: true);
        CommonApi.GuildRoomOpenCheck();
    }

    static void Leave(string guild)
    {
        if (guild.Length > 0)
        {
            NetManager.ShowChatLine(StringTable.SystemUI19);
            Show(StringTable.GetStringTable(GuildInfoUI22), guild);
        }
        else
            Show(StringTable.SystemUI19);
        GuildManager.permmisionFlag = false;
        FriendManager.m_inst?.ApplyListRemoveGuildMaster();
        var player = PlayerController.inst;
        player.guildName = "";
        player.guildNo = 0;
        player.alliNo = 0;
        NetManager.inst.isGuildRoomOpen = false;
        GameSystem.inst.chatDatas.CheckRemarkType();
        player.guildJoinedTime = SceneManager.serverTimeManager.EmulationTime;
        player.LifeBarUpdate(nameUpdate: true, iconUpdate: true);
    }

    static void AddNews(string key, Func<string> text) => NetManager.AddNotification(key, args => Show(text(), args.Text(0)));

    static void Show(string text, string name = "") => NetManager.ShowNews(string.Format(text, Markup.Escape(name)));
}
