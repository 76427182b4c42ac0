/*
 * Lists the battles of a tournament stage and lets the player be matched with opponents, join a
 * battle or watch one. UpdateContentInternal runs Load, which fetches the player's team with its
 * remaining battles and ranking, then the list of battles and the details of those worth a line.
 * ListBattles makes the rows and switches on the first, and OnClickRoomCell shows the teams of the
 * chosen one. The button handlers go through Act and read selectedCell and ownCell. The team must
 * be loaded before the battles, because sorting them and judging free places depend on myTeam.
 */
using System.Collections;
using Morvik;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM.OfficialTournament;

/// <summary>Base class of the pages with the battles of a tournament's stage.</summary>
public abstract class RoomContentViewController : TournamentPage
{
    /// <summary>Seconds that a battle must have left to be listed.</summary>
    const int LeastTimeLeft = 10;

    /// <summary>
    /// Rows of the current list: the chosen one, and the first one in which the player's team takes
    /// part. Both are null after ListBattles has cleared the list, until it fills them again.
    /// </summary>
    RoomCell? selectedCell, ownCell;

    public RoomContentView contentView => Object.Get<RoomContentView>()!;

    /// <summary>
    /// Holds the default value if the player has no team or the reply is empty. Its team_no is then
    /// 0, which makes jointedTeam false.
    /// </summary>
    protected OfficialPvpTeamdata myTeam { get; private set; }

    /// <summary>Number of battles that the player's team may still start.</summary>
    protected int battlesLeft { get; private set; }

    protected bool jointedTeam => myTeam.team_no > 0;

    /// <summary>
    /// Number of teams from which on a battle is listed. The server's number is one too high, because it includes a team that might still
    /// join.
    /// </summary>
    protected abstract int leastTeams { get; }

    /// <summary>
    /// Places per team in a battle. Without rules for the current stage it counts as 1.
    /// </summary>
    int teamSize => tournamentData.currentPvRulesElement?.team_max_num ?? 1;

    protected override void OnCreate()
    {
        var view = contentView;
        view.teamNameLabel.Value = $"■{GetStringTable(OfficialPvPTeamUI6)}";
        view.bpLabel.Value = $"■{GetStringTable(OfficialPvPTeamUI2)}";
        view.qualifyRankLabel.Value = $"■{GetStringTable(OfficialPvPTeamUI7)}";
        view.roomListLabel.Value = GetStringTable(OfficialPvPRoomUI2);
        view.teamListLabel.Value = GetStringTable(OfficialPvPRoomUI3);
        view.matchingButtonLabel.Value = GetStringTable(OfficialPvPRoomUI7);
        view.watchingButtonLabel.Value = GetStringTable(OfficialPvPRoomUI5);
        view.joinButtonLabel.Value = GetStringTable(OfficialPvPRoomUI6);
        view.matchingButton.OnClick.Add(() => Act(OnClickMatchingInternal));
        view.watchingButton.OnClick.Add(() => Act(OnClickWatchingButtonInternal));
        view.joinButton.OnClick.Add(() => Act(OnClickJoinButtonInternal));
        // These parts stay hidden until Load has something to put into them. The matching label
        // and button are not shown by this class; that is left to an override of ShowMatching.
        SceneObject[] later = [view.teamInfoRoot, view.roomListArea, view.teamListArea, view.matchingLabel.Object, view.matchingButton.Object, view.statusDescText.Object];
        foreach (var part in later)
            part.Active = false;
    }

    protected override IEnumerator UpdateContentInternal() => CommonUtilBase.WhileConnecting(Load());

    /// <summary>Calls back with a text about the time of the next battles.</summary>
    protected abstract IEnumerator DescribeSchedule(Action<string> dst);

    protected virtual void ShowMatching()
    {
    }

    IEnumerator Load()
    {
        // Loads the server's time again, so that players who refresh the page when battles begin see them at once.
        yield return SceneManager.serverTimeManager.UpdateSeverTimeChace();
        // Comes before everything that asks for jointedTeam, including the choice of the player's
        // own battle further down.
        yield return tournamentData.MyTeamInfo(team => myTeam = team?.infoS ?? default);
        if (jointedTeam)
        {
            // Must be loaded before ShowMatching, so that an override can rely on battlesLeft. A
            // missing reply counts as no battles left.
            yield return tournamentData.TeamTableInfo(table => battlesLeft = table?.possTimes ?? 0);
            yield return tournamentData.Ranking(ShowTeam, tournamentData.qualifyRankingCorse);
            ShowMatching();
        }
        PvpRoomInfo[]? rooms = null;
        yield return tournamentData.RoomList(list => rooms = list?.infoS, forceUpdate: true);
        var battles = new List<PvpRoomDetailInfo>();
        // Loads the details one after another. A reply without details adds nothing, so there can
        // be fewer battles than rooms that passed the filter.
        foreach (var room in (rooms ?? []).Where(IsWorthALine))
            yield return tournamentData.RoomDetail(reply => battles.AddRange(reply?.info is { } detail ? [detail] : []), room.room_uid, forceUpdate: true);
        var hasBattles = battles.Count > 0;
        contentView.roomListArea.Active = hasBattles;
        contentView.teamListArea.Active = hasBattles;
        ListBattles(battles);
        if (battles.Count > 0)
            yield break;
        // If the list itself could not be loaded, this general text stays. If it was loaded but
        // gave no battle to show, the text about the schedule replaces it.
        var text = SystemUI1;
        if (rooms is not null)
            yield return DescribeSchedule(schedule => text = schedule);
        contentView.statusDescText.Value = text;
        contentView.statusDescText.Object.Active = true;
    }

    /// <summary>
    /// The remaining time is the waiting time plus the duration: 4 + 5 = 9 seconds is too little, 4
    /// + 6 = 10 is enough. The battle must also have enough teams and belong to this tournament.
    /// </summary>
    bool IsWorthALine(PvpRoomInfo room) => room.duration_sec + room.waitTime_sec >= LeastTimeLeft && room.team_amount >= leastTeams
        && room.mission_no == tournamentData.pvpElement.tournament_no;

    void ShowTeam(PvpTotalRankingResponsePacket? ranking)
    {
        contentView.teamInfoRoot.Active = true;
        contentView.teamNameText.Value = Markup.Escape(myTeam.team_name ?? "");
        contentView.bpText.Value = $"{myTeam.score:#,0} BP";
        // In this ranking character_no holds the number of a team. FindIndex counts from 0 and
        // gives -1 for a miss, so the first entry becomes 1 and a team that is not ranked becomes
        // 0.
        contentView.qualifyRankText.Value = DataUtil.RankText(Array.FindIndex(ranking?.infoS ?? [], team => team.character_no == myTeam.team_no) + 1);
    }

    // Lists the battles. That of the player's team comes first and is selected.
    void ListBattles(IEnumerable<PvpRoomDetailInfo> battles)
    {
        contentView.roomList.Content!.Object.ClearCopies();
        selectedCell = null;
        ownCell = null;
        // False sorts before true, so a battle with the player's team comes first. OrderBy is
        // stable, so the others keep the order in which they were loaded.
        foreach (var battle in battles.OrderBy(battle => OwnSideOf(battle) is null))
        {
            var cell = contentView.roomCell.AddCopy();
            cell.Show(battle, teamSize);
            // Has to be set before MakeChoice below, which compares the row with ownCell to pick
            // its button. If the team is in several battles, the first one counts.
            if (OwnSideOf(battle) is not null)
                ownCell ??= cell;
            cell.toggle.MakeChoice(contentView.roomList, () => OnClickRoomCell(cell), cell == ownCell ? contentView.joinButton : contentView.watchingButton);
            // Switching on the first row leads to OnClickRoomCell, which sets selectedCell, so the
            // later rows stay off. This needs the handler that MakeChoice has just been given.
            if (selectedCell is null)
                cell.toggle.IsOn = true;
        }
    }

    void OnClickRoomCell(RoomCell cell)
    {
        selectedCell = cell;
        contentView.joinButton.Object.Active = cell == ownCell;
        // The button is visible for the own battle even if joining is impossible, but then it
        // cannot be pressed.
        contentView.joinButton.Interactable = cell == ownCell && CanJoin(cell.room);
        var list = contentView.teamList.Content!.Object;
        list.ClearCopies();
        // Entries without a positive team number are left out, so a side that nobody has taken
        // gets no block.
        foreach (var team in (cell.room.teamInfoS ?? []).Where(team => team.guild_no > 0))
            RoomTeamBlockViewController.Create(list).UpdateContent(tournamentData, cell.room, team, teamSize, CreateCard);
    }

    PlayerListCellViewController CreateCard()
    {
        var card = PlayerListCellViewController.Create();
        card.contentView.commentAreaObj.Active = false;
        card.onClick.Add(OpenProfile);
        return card;
    }

    /// <summary>
    /// Returns null if the player has no team or the team is not in the battle. Without the check
    /// of jointedTeam, a team number of 0 would match an empty side whose guild_no is 0. Exists is
    /// asked first because Find alone gives a default value for a miss.
    /// </summary>
    PvpRoomTeamInfo? OwnSideOf(PvpRoomDetailInfo room) =>
        jointedTeam && Array.Exists(room.teamInfoS ?? [], IsOwn) ? Array.Find(room.teamInfoS!, IsOwn) : null;

    bool IsOwn(PvpRoomTeamInfo team) => team.guild_no == myTeam.team_no;

    /// <summary>
    /// Counts the players on the own team's side. With a team size of 3, two players leave a place
    /// and three do not. A battle without the own team has no free place for the player.
    /// </summary>
    bool HasFreePlace(PvpRoomDetailInfo room) => OwnSideOf(room) is { } own && (room.playerInfoS ?? []).Count(player => player.team_type == own.team_type) < teamSize;

    static bool IsInside(PvpRoomDetailInfo room) => Array.Exists(room.playerInfoS ?? [], player => player.character_no == PlayerController.inst.playerNo);

    /// <summary>
    /// During the battle hours of the qualifying stage only the number of battles left decides. At
    /// other times the player needs a free place or must already be inside, so a full side does not
    /// keep out someone who belongs to it.
    /// </summary>
    bool CanJoin(PvpRoomDetailInfo room) => tournamentData.isInQualify && tournamentData.inQualifyBattle ? battlesLeft > 0 : HasFreePlace(room) || IsInside(room);

    // Buttons to join or watch a battle.

    // Starts a coroutine, unless another one is still running. The window stays open until the coroutine has ended.
    void Act(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    IEnumerator OnClickMatchingInternal()
    {
        yield return CheckLimits(() => ShowMatchingWindow());

        IEnumerator ShowMatchingWindow()
        {
            // Without a yes the coroutine ends here, before the frame window is hidden.
            var mayGoOn = false;
            yield return PlaceAtStake.Ask(answer => mayGoOn = answer);
            if (!mayGoOn)
                yield break;
            // Hidden only as long as the matching window exists. The wait has to stand between the
            // two calls, or the frame window would reappear at once.
            UIUtil.Visible(frameWindowController.frameWindow, false);
            yield return Until.Gone(MatchingWindow.Create(tournamentData));
            UIUtil.Visible(frameWindowController.frameWindow, true);
        }
    }

    // Enters the chosen battle as a spectator, without joining it.
    IEnumerator OnClickWatchingButtonInternal()
    {
        if (selectedCell is not { room: var room })
            yield break;
        var isGoing = false;
        yield return YesNoDialog.Create(answer => isGoing = answer, GetStringTable(OfficialPvPRoomUI14), GetStringTable(OfficialPvPRoomUI15));
        if (isGoing)
            yield return RoomEntry.Enter(frameWindowController, room.room_uid);
    }

    IEnumerator OnClickJoinButtonInternal()
    {
        // Only the battle of the player's own team can be joined. The pattern also rules out the
        // case that both cells are null and therefore equal.
        if (selectedCell is not { room: var room } || selectedCell != ownCell)
            yield break;
        yield return CheckLimits(() => Join(room.room_uid));
    }

    IEnumerator CheckLimits(Func<IEnumerator> next)
    {
        // Stays false without an answer, which counts as a refusal. The coroutine in next is
        // created only after permission.
        var isAllowed = false;
        yield return CommonUtilBase.WhileConnecting(tournamentData.CanJoin(answer => isAllowed = answer));
        yield return isAllowed ? next() : OkDialog.Tell(Common_Confirm_Title, OfficialPvMenuUI21);
    }

    IEnumerator Join(long uid)
    {
        var isGoing = false;
        yield return RoomEntry.AskWithPlace(answer => isGoing = answer, GetStringTable(OfficialPvPRoomUI16), uid, GetStringTable(OfficialPvPRoomUI14));
        if (!isGoing)
            yield break;
        // A failure until Reserve proves otherwise, so a missing reply or a team that is no longer
        // in the battle ends in the dialog. isFull merely picks its text.
        var result = GAMEAPIRESULT_FAIL;
        var isFull = false;
        yield return CommonUtilBase.WhileConnecting(Reserve());
        if (result == GAMEAPIRESULT_OK)
            yield return RoomEntry.Enter(frameWindowController, uid);
        else
            yield return OkDialog.Tell(OfficialPvPRoomUI14, isFull ? OfficialPvPRoomUI21 : OfficialPvPRoomUI22);

        // Joins a battle after loading it again, because other players may have joined in the meantime.
        IEnumerator Reserve()
        {
            PvpRoomDetailInfo? room = null;
            yield return tournamentData.RoomDetail(reply => room = reply?.info, uid, forceUpdate: true);
            if (room is not { } now || OwnSideOf(now) is null)
                yield break;
            isFull = !IsInside(now) && !HasFreePlace(now);
            // A player who is already inside needs no new reservation and goes straight in.
            // Otherwise the server's answer decides, and with a full side it is not asked at all.
            if (IsInside(now))
                result = GAMEAPIRESULT_OK;
            else if (!isFull)
                yield return CommonApi.PvpReserveStart(answer => result = answer, uid);
        }
    }
}
