using System.Collections;
using static GameConstants;
using PlayerType = PvRuleElement.PlayerType;

// Under some rules, all players of a team get the same appearance and the same skills on the shortcut bar when the battle starts.
public partial class PvController
{
    bool doneSetFixedSetting;

    public static bool isFixedAvatarRules => m_inst?.ruleElement is { } rule && (rule.team1playerType != PlayerType.None || rule.team2playerType != PlayerType.None);
    public static bool isFixedShortcutRules => m_inst?.ruleElement is { } rule && (rule.team1ShortcutNo != 0 || rule.team2ShortcutNo != 0);

    public bool IsUseFixedAvatar(TeamType teamType) => LookOf(teamType).type != PlayerType.None;

    public bool IsUseFixedShortcut(TeamType teamType) => BarOf(teamType) != 0;

    /// <summary>Gives a character the fixed appearance of its team.</summary>
    public IEnumerator LoadFixedAvatar(FieldPlayerController targetPlayer)
    {
        var (type, id) = LookOf(targetPlayer.teamType);
        var change = type switch
        {
            PlayerType.Monster when GlobalResources.instance.monsterData.Find(id) is { } monster => AvatarUtil.SetFixedPvpMonsterTask(targetPlayer, monster),
            PlayerType.Avatar when GlobalResources.instance.avatarsData.Find(id) is { } look => AvatarUtil.SetFixedPvpAvatarTask(targetPlayer, look),
            _ => null,
        };
        if (change is null || !targetPlayer.Exists())
            yield break;
        targetPlayer.TakePetNo = 0;
        yield return change;
    }

    IEnumerator SetFixedSettingTask()
    {
        var own = PlayerController.inst;
        if (doneSetFixedSetting || !isFixedAvatarRules && !isFixedShortcutRules)
            yield break;
        doneSetFixedSetting = true;
        // Spectators also see the fixed appearance of the players.
        foreach (var other in SceneManager.opcManager.opcList.ToArray())
            StartTask(LoadFixedAvatar(other));
        if (!IsUseFixedAvatar(own.teamType) && !IsUseFixedShortcut(own.teamType))
            yield break;
        SceneManager.invalidGamePlay = true;
        try
        {
            own.DoIdling();
            yield return LoadFixedAvatar(own);
            yield return LoadFixedShortcut(BarOf(own.teamType));
        }
        finally
        {
            SceneManager.invalidGamePlay = false;
        }
    }

    // The fixed shortcut bar is not saved, so players have their own bar again after the battle.
    static IEnumerator LoadFixedShortcut(int fixedShortcutId)
    {
        var rows = GlobalResources.instance.fixedShortcutData.Find(fixedShortcutId);
        if (rows.Length == 0 || ShortCutManager.m_inst is not { } bar)
            yield break;
        UIManager.inst.AllUIDelete();
        InventoryListResponsePacket.Bag[]? bag = null;
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag ?? []);
        if (bag is null)
            yield break;
        yield return bar.SetShortcutDataWithoutSave(bag, rows);
        UIManager.inst.mainUI?.CheckMenuButtonEnable();
    }

    bool HasBegun => myRoomDetailInfo.waitTime_sec <= 0;

    (PlayerType type, int id) LookOf(TeamType teamType) => ruleElement is not { } rule || !HasBegun ? default : GetTeamIndex(teamType) switch
    {
        0 => (rule.team1playerType, rule.team1PlayerTypeId),
        1 => (rule.team2playerType, rule.team2PlayerTypeId),
        _ => default,
    };

    int BarOf(TeamType teamType) => ruleElement is not { } rule || !HasBegun ? 0 : GetTeamIndex(teamType) switch
    {
        0 => rule.team1ShortcutNo,
        1 => rule.team2ShortcutNo,
        _ => 0,
    };
}
