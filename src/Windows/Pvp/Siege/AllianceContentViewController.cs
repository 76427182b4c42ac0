/*
 * Loads the data of the player's alliance, shows a cell for each guild, and carries out the
 * commands of its leaders. Create sets siegeData and starts UpdateContent, which runs Load and
 * then Show; the same path serves later reloads, with isForceUpdate set. The replies are kept in
 * fields, from which the licence and the state of the buttons are derived. Commands that change
 * the alliance go through Act, so only one of them runs at a time, and they update the page from
 * the server's data afterwards.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>Shows the alliance of the player's guild. Its leaders can look for guilds, accept them and expel them.</summary>
public sealed class AllianceContentViewController : FrameContentViewControllerAbstract
{
    /// <summary>
    /// Set by Create before the first load. The handlers in OnCreate read it only when clicked, so
    /// they do not need it earlier.
    /// </summary>
    SiegeData siegeData = null!;
    SiegeGetAllianceInfoResponse? myAllianceInfo;
    GuildInfoGetRespons? myGuildInfo;
    AllianceData[] requests = [];
    /// <summary>
    /// The alliance number that the page last reacted to. OnUpdate compares it with the player's
    /// current number to notice a change.
    /// </summary>
    int shownAlliance = PlayerController.inst.alliNo;

    /// <summary>
    /// Computed anew on each access, so it always follows the latest replies in the two fields.
    /// </summary>
    SiegeData.Licence Licence => SiegeData.GetLicence(myGuildInfo, myAllianceInfo);
    FrameWindowNavigation Navigation => frameWindowController.frameWindowNavigation;

    public AllianceContentView contentView => Get<AllianceContentView>()!;

    public static AllianceContentViewController Create(SiegeData siegeData)
    {
        var page = UIUtil.CreateUI<AllianceContentView>(AllianceContentView.Path).Object.GetOrAdd<AllianceContentViewController>();
        page.siegeData = siegeData;
        page.StartTask(page.UpdateContent(isForceUpdate: false));
        return page;
    }

    protected override void OnCreate()
    {
        contentView.recruitButton.OnClick.Add(() => Act(SwitchAllianceRecruitTask));
        contentView.leaveButton.OnClick.Add(() => Act(AllianceReleaseTask));
        contentView.searchButton.OnClick.Add(() => AllianceSearchWindow.Create(siegeData, Navigation));
        contentView.joinRequestButton.OnClick.Add(() => AllianceJoinRequestController.Create(siegeData, Navigation).onCloseWindowEvent.Add(() =>
        {
            // The request window can outlive this page, and its closing must not start a coroutine
            // on a destroyed object.
            if (this.Exists())
                StartTask(UpdateContent(isForceUpdate: true));
        }));
    }

    // Refreshes the page when the guild is accepted into an alliance while it is open. Guilds without an alliance have no such page.
    protected override void OnUpdate()
    {
        var alliance = PlayerController.inst.alliNo;
        // While a command runs or another window is in front, shownAlliance stays unchanged, so
        // the change is handled later and not lost.
        if (alliance == shownAlliance || !canClose || !frameWindowController.isInFront)
            return;
        // Stored before the reaction starts; otherwise the next frame would see the same change
        // and start it again.
        shownAlliance = alliance;
        if (alliance > 0)
            StartTask(UpdateContent(isForceUpdate: true));
        else if (frameWindowController is GuildManagerWindowController window)
            window.StartTask(window.ShowTabs());
        else
            frameWindowController.ShutDown_Public();
    }

    // Starts a coroutine, unless another one is still running. The window stays open until it has ended.
    void Act(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    IEnumerator UpdateContent(bool isForceUpdate)
    {
        // Each load fills a list of its own, so two loads that overlap cannot mix their guilds.
        var guilds = new List<GuildInfoGetRespons>();
        yield return CommonUtilBase.WhileConnecting(Load(guilds, isForceUpdate));
        Show(guilds, Navigation);
    }

    IEnumerator Load(List<GuildInfoGetRespons> guilds, bool isForceUpdate)
    {
        AllianceData[] members = [];
        // The calls with 0 fill the data of the player's own guild and alliance; the loop below
        // passes the number of each member guild instead.
        yield return siegeData.GuildInfo(guild => myGuildInfo = guild, 0, isForceUpdate);
        yield return siegeData.AllianceInfo(alliance => myAllianceInfo = alliance, 0, isForceUpdate);
        yield return siegeData.AllianceMembersInfo(found => members = found, 0, isForceUpdate);
        yield return CommonApi.SiegeGetAppList(found => requests = found);
        foreach (var member in members)
        {
            yield return siegeData.GuildInfo(guild =>
            {
                // A guild whose data is missing gets no cell. The others keep the order of the
                // member list.
                if (guild is not null)
                    guilds.Add(guild);
            }, member.guild_no, isForceUpdate);
        }
    }

    void Show(List<GuildInfoGetRespons> guilds, FrameWindowNavigation navigation)
    {
        var root = contentView.memberList.Content!.Object;
        // Removes the cells of the previous load, which would otherwise stay above the new ones.
        root.ClearCopies();
        foreach (var guild in guilds)
        {
            var cell = GuildProfileCell.Create(root, guild, navigation);
            // Only the master of the leading guild gets the command to expel, and only outside a
            // siege. The last argument is false for the player's own guild.
            if (!siegeData.inSession && Licence is { isGuildMaster: true, isLeaderGuild: true })
                cell.AddCommandButton(_ => Act(() => ExpulsTask(guild)), GetStringTable(SiegeMenuUI82), guild.info.guild_no != myGuildInfo!.info.guild_no);
        }
        // Guild names are free text, so they are escaped to keep their characters from being read
        // as markup.
        contentView.leaderGuildNameText.Value = Markup.Escape(myAllianceInfo?.info.guild_name ?? "");
        UpdateButton();
    }

    void UpdateButton() => contentView.UpdateButton(myAllianceInfo, Licence, siegeData.inSession, requests.Length > 0);

    IEnumerator SwitchAllianceRecruitTask()
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.SiegeRecuitFlgOnOff(answer => result = answer));
        if (result != GAMEAPIRESULT_OK)
        {
            // Bad timing has a text of its own, which tells the player to wait; all other failures
            // share one message.
            yield return OkDialog.Tell(SiegeMenuUI28, result == GAMEAPIRESULT_BAD_TIMING ? AllianceHasToWait : GetStringTable(SiegeMenuUI49));
            yield break;
        }
        // Another leader may have changed the setting at the same time, so the result is loaded from the server.
        yield return siegeData.AllianceInfo(alliance => myAllianceInfo = alliance, 0, forceUpdate: true);
        // Comes before the dialog, so that the button behind it already shows the new setting.
        UpdateButton();
        yield return OkDialog.Tell(SiegeMenuUI28, myAllianceInfo?.info.recruting_flg == 1 ? SiegeMenuUI29 : SiegeMenuUI30);
    }

    IEnumerator AllianceReleaseTask()
    {
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(SiegeMenuUI18), AllianceLeavingQuestion).ForGood();
        if (!isMeant)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(
            CommonApi.SiegeAllianceRelease(answer => result = answer, myGuildInfo!.info.guild_no, myAllianceInfo!.info.alli_no));
        // Reloads whatever the result is, because even a refusal can mean that the alliance has
        // changed. It also comes before the messages, so the page behind them is current.
        yield return UpdateContent(isForceUpdate: true);
        // The guild had already left, for instance through another leader, so this is reported
        // separately and not as a failure.
        if (result == GAMEAPIRESULT_NOT_IN_ALLIANCE)
        {
            yield return OkDialog.Create(null, GetStringTable(SiegeMenuUI18), AllianceIsLeft);
            yield break;
        }
        yield return OkDialog.Tell(SiegeMenuUI18, result switch
        {
            GAMEAPIRESULT_OK => SiegeMenuUI20,
            GAMEAPIRESULT_BAD_TIMING => SiegeMenuUI21,
            _ => SiegeMenuUI22,
        }, Markup.Escape(myGuildInfo?.info.name ?? ""));
    }

    /// <summary>
    /// Asks first, then sends the request and reports the result. Unlike leaving, it reloads the
    /// page after the message, and only if the guild is gone.
    /// </summary>
    IEnumerator ExpulsTask(GuildInfoGetRespons guild)
    {
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(Common_Confirm_Title), GetStringTable(SiegeMenuUI80, Markup.Escape(guild.info.name ?? ""))).ForGood();
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(
            Morvik.ServerAPI.AllianceMemberExpuls(reply => result = reply.result, myAllianceInfo!.info.alli_no, guild.info.guild_no));
        yield return OkDialog.Tell(Common_Confirm_Title, result switch
        {
            // The server reports an invalid parameter if the guild has already left the alliance. Its removal then counts as successful.
            GAMEAPIRESULT_OK or GAMEAPIRESULT_INVAILD_PARAMETER => SiegeMenuUI84,
            GAMEAPIRESULT_PARTY_PERMISSION_ERROR => SiegeMenuUI81,
            _ => SiegeMenuUI83,
        });
        // Accepts the same two results as the success message above; keep both in step, or a
        // removed guild would stay listed.
        if (result is GAMEAPIRESULT_OK or GAMEAPIRESULT_INVAILD_PARAMETER)
            yield return UpdateContent(isForceUpdate: true);
    }
}
