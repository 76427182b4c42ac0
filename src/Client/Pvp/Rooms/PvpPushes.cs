using System.Collections;
using System.Runtime.CompilerServices;
using static NetManager;
using static PacketType;
using static StringTable.TableData;

/// <summary>Handles the server's messages about battles between players.</summary>
static class PvpPushes
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.AddReply<PvpNotifyResponsePacket>(PACKET_TYPE_PVP_NOTIFY);
        PacketRegistry.AddReply<TeamTypeChangeNotifyResponsePacket>(PACKET_TYPE_TEAM_TYPE_CHANGE_NOTIFY);
        PacketRegistry.AddReply<PvpKillDeathCountNoticePacket>(PACKET_TYPE_PVP_KILL_DEATH_COUNT_NOTICE);
        AddSystemPacket<PvpNotifyResponsePacket>(PACKET_TYPE_PVP_NOTIFY, Notify);
        AddSystemPacket<TeamTypeChangeNotifyResponsePacket>(PACKET_TYPE_TEAM_TYPE_CHANGE_NOTIFY, ChangeSides);
        AddSystemPacket<PvpKillDeathCountNoticePacket>(PACKET_TYPE_PVP_KILL_DEATH_COUNT_NOTICE, TellOfDefeat);
        AddSystemPacket<SkillShortcutAllListResponsePacket>(PACKET_TYPE_SKILL_SHORTCUT_ALL_LIST, LoadSkillsOfOthers);
        ArrivalSteps.Add(ArrivalSteps.Turn.News, _ => ShowResults());
        CharacterLeft.Add(() => inst.roomResults = null);
    }

    static IEnumerator ShowResults()
    {
        inst.ShowRoomResults();
        yield break;
    }

    static void Notify(PvpNotifyResponsePacket notice)
    {
        var room = GameSystem.inst.dungeonController;
        // Only the latest notification is kept. Players who are still loading when a leader falls need to know of the start instead.
        if (notice.type != PvpNotifyType.PvpNotifyType_LeaderKilled)
            inst.pvpNotifyResponsePacket = room.Exists() ? null : notice;
        if (room.Exists())
            room.ResponseNotify(notice.type);
    }

    // Load the skills of the other players early, so that the game does not pause when they are first used.
    static void LoadSkillsOfOthers(SkillShortcutAllListResponsePacket bars)
    {
        if (GameSystem.inst.dungeonController is not PvController { isWatching: false })
            return;
        foreach (var bar in (bars.shortcutArray ?? []).Where(slot => slot.type == ShortcutKind.Skill).GroupBy(slot => slot.characterNo))
        {
            if (SceneManager.opcManager.GetOPCByPlayerNo(bar.Key) is { } other)
                CommonApi.LoadSkillResourceStart([.. bar.Select(slot => GlobalResources.instance.skillItemData.Find((int)slot.skillNo)).OfType<SkillItemElement>().Distinct()], other);
        }
    }

    static void ChangeSides(TeamTypeChangeNotifyResponsePacket change)
    {
        if (FieldPlayerManager.inst.GetFieldPlayerBySeatId(change.seatNo) is not { } character)
            return;
        character.teamType = change.teamType;
        // The colours of names depend on the player's own team. If the team changes, redraw the names of all characters.
        foreach (var seen in character.IsOwnPC ? [character, .. SceneManager.opcManager.opcList, .. SceneManager.mobManager.spownMonsterList] : (FieldPlayerController[])[character])
            seen.LifeBarUpdate(nameUpdate: true, iconUpdate: true);
        if (character.IsOwnPC)
            SceneManager.mobManager.UpdateSummonMobTeamEvent();
        else if (character.IsMob)
            SceneManager.mobManager.ExecuteSummonMobTeamEvent(character);
    }

    static void TellOfDefeat(PvpKillDeathCountNoticePacket notice)
    {
        var own = PlayerController.inst.playerNo;
        // If both IDs are the same, the character was not defeated by another player, so there is no victory to report.
        if (notice.attack_character_no == notice.defend_character_no)
            return;
        var line = notice.attack_character_no == own ? Line(KillLogUI1, notice.defend_character_name)
            : notice.defend_character_no == own ? Line(KillLogUI2, notice.attack_character_name) : null;
        if (line is not null)
        {
            InformTextWindow.ShowText(line + StringTable.GetStringTable(KillLogUI4, notice.kill_count, notice.dead_count), false, 1, 0.92156863f, 0.015686275f, 1);
            // Request new data of the room, so that the panel shows the same numbers as this message.
            if (GameSystem.inst.dungeonController is { } room && room.Exists())
                room.RefreshDetailSoon();
        }
    }

    static string Line(StringTable.TableData text, string? name) => StringTable.GetStringTable(text, Markup.Escape(name!));
}
