/*
 * Shows the rules and rewards of a tournament and lets the player enter it. UpdateContentInternal
 * fills the texts at once from the tournament's data, then asks the server whether to offer the
 * entry button. Pressing the button runs Enter, which checks the conditions, sends the entry,
 * tells the result and finally calls onEntry. Pages are made through Create, since that sets the
 * callback.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;
using ServerAPI = Morvik.ServerAPI;

namespace GELM.OfficialTournament;

public sealed class RuleContentViewController : TournamentPage
{
    /// <summary>
    /// Called by Enter after a successful entry and its message, as the very last step.
    /// </summary>
    Action onEntry = null!;

    RuleContentView contentView => Get<RuleContentView>()!;

    public static RuleContentViewController Create(Action onEntry)
    {
        var page = Create<RuleContentViewController>("RuleContentView");
        page.onEntry = onEntry;
        return page;
    }

    protected override void OnCreate()
    {
        // Hidden until the server has confirmed that the player may enter, so the button does not
        // show up too early.
        contentView.entryButton.Object.Active = false;
        contentView.entryPeriodText.Object.Active = false;
        contentView.entryButton.OnClick.Add(() => StartTask(Enter()));
    }

    protected override IEnumerator UpdateContentInternal()
    {
        ShowRules();
        ShowRewards();
        // The period is shown to everybody while entry is open, even to players who will not get
        // the button.
        contentView.entryPeriodText.Object.Active = tournamentData.isInEntry;
        if (!tournamentData.isInEntry)
            yield break;
        // Stays false if CheckEntry gets no usable reply, and the button then stays hidden.
        var canEnter = false;
        yield return CommonUtilBase.WhileConnecting(CheckEntry(answer => canEnter = answer));
        contentView.entryButton.Object.Active = canEnter;
    }

    internal void ShowRules()
    {
        var view = contentView;
        var data = tournamentData;
        var row = tournamentData.pvpElement;
        // This cell applies only to tournaments with restricted status. It is filled in either
        // case, but hidden in the others.
        view.mentionRuleCell.Object.Active = row.isStatusRestrict;
        view.mentionRuleCell.UpdateContent(GetStringTable(OfficialPvScheduleUI19), GetStringTable(OfficialPvScheduleUI20));
        view.entryRuleCell.UpdateContent(GetStringTable(OfficialTournamentRuleUI2), row.tournament_start_date, row.qualifying_end_date, data.entryDescription);
        // The qualifying stage needs no dates of its own, because its description contains them together with the daily hours.
        view.qualifyingRuleCell.UpdateContent(GetStringTable(OfficialTournamentRuleUI3), data.qualifyingDescription);
        view.finallyRuleCell.UpdateContent(GetStringTable(OfficialTournamentRuleUI4), row.finalselection_start_date, row.finalselection_end_date, data.finalselectionDescription);
        view.finallyBattlePeriodText.Value = Meta.MakeFinallyBattleScaduleText(data.pvpTournamentElement);
        // Both texts below need the rules of the qualifying stage. Without these rules they keep
        // what they had, while the cells above are already filled.
        if (data.qualifyPvRulesElement is not { } rule)
            return;
        view.entryPeriodText.Value = Meta.MakeEntryScaduleText(row, rule);
        view.qualifyingBattlePeriodText.Value = Meta.MakeQualifyBattleScaduleText(row, rule);
    }

    internal void ShowRewards()
    {
        var view = contentView;
        var row = tournamentData.pvpElement;
        // An item number of 0 means that there is no reward, so such entries get no row. The same
        // holds for the points below.
        var places = row.ranking_rewards.Where(reward => reward.reward_item_no != 0)
            .Select(reward => (PlacesText(reward.lank_upper_limit, reward.lank_lower_limit), reward.reward_item_no, reward.reward_item_num));
        var points = row.battle_point_rewards.Where(reward => reward.reward_item_no != 0)
            .Select(reward => ($"{reward.need_battle_point:#,0} BP", reward.reward_item_no, reward.reward_item_num));
        var hasPlaces = Show(places, view.rankRewardRoot, view.rankRewardCellRoot);
        var hasPoints = Show(points, view.bpRewardRoot, view.bpRewardCellRoot);
        // The common area disappears only if neither list has a reward.
        view.rewardRoot.Active = hasPlaces || hasPoints;
    }

    /// <summary>
    /// A single place gets its own text: 1 to 1 shows just 1, while 2 to 5 shows both ends.
    /// </summary>
    static string PlacesText(int first, int last) =>
        first == last ? GetStringTable(OfficialPvScheduleUI15, first) : GetStringTable(OfficialTournamentRewardUI4, first, last);

    /// <summary>
    /// Replaces the rows of one list and returns whether there are rewards. Without any, the
    /// heading in root is hidden too.
    /// </summary>
    static bool Show(IEnumerable<(string border, int item, byte count)> rewards, SceneObject root, SceneObject list)
    {
        list.ClearCopies();
        root.Active = rewards.Any();
        foreach (var (border, no, count) in rewards)
        {
            // An item that is missing in the item data has no name to show, so its row is left
            // out.
            if (GlobalResources.instance.itemData.Find(no) is not { } item)
                continue;
            var cell = RewardCell.Create();
            cell.Object.SetParent(list, keepWorld: false);
            cell.borderText.Value = border;
            cell.rewardText.Value = item.jpName.KeyCountText(count);
        }
        return root.Active;
    }

    // Players who already take part cannot enter again. A guild can only be entered by its master or deputies.
    IEnumerator CheckEntry(Action<bool> dest)
    {
        OfficialPvpTeamdata? own = null;
        yield return tournamentData.MyTeamInfo(reply => own = reply?.infoS);
        // A reply with a team number below 1 means that the player has no team yet. If no reply
        // came, own is null and the pattern fails, so entry is not offered.
        var canEnter = own is { team_no: < 1 };
        if (canEnter && tournamentData.isGvG)
        {
            // For guilds the answer starts again as a no. It turns into a yes only if the guild's
            // list contains this player with a sub_leader_flg above 0; without a guild nothing is
            // asked.
            canEnter = false;
            var player = PlayerController.inst;
            if (player.guildNo > 0)
                yield return ServerAPI.GuildInfo(guild => canEnter = Array.Exists(guild.member_infoS!, member => member.charactor_no == player.playerNo && member.sub_leader_flg > 0),
                    player.guildNo, withMember: true, withLogin: false, withAbility: false);
        }
        dest(canEnter);
    }

    IEnumerator Enter()
    {
        // Asked at the press of the button, separately from CheckEntry, which decided only whether
        // to show it. Without an answer it counts as a refusal.
        var isAllowed = false;
        yield return CommonUtilBase.WhileConnecting(tournamentData.CanEntry(answer => isAllowed = answer));
        if (!isAllowed)
        {
            yield return OkDialog.Tell(Common_Confirm_Title, OfficialPvMenuUI21);
            yield break;
        }
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(tournamentData.OfficialTournamentTeamEntry(answer => result = answer, PlayerController.inst.playerName));
        if (result != GAMEAPIRESULT_OK)
        {
            // A level that is too low or too high gets the same text as a refusal by CanEntry.
            // Other failures get a general one.
            yield return OkDialog.Tell(OfficialPvMenuUI11, result is GAMEAPIRESULT_OPvP_LV_TOO_LOW or GAMEAPIRESULT_OPvP_LV_TOO_HIGH ? OfficialPvMenuUI21 : OfficialPvMenuUI12);
            yield break;
        }
        yield return OkDialog.Tell(OfficialTournamentRuleUI8, tournamentData.isPvP ? OfficialTournamentRuleUI9 : OfficialTournamentRuleUI10);
        // Restarts the window, which also destroys this page.
        onEntry();
    }
}
