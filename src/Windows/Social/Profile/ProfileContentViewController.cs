using System.Collections;
using static GetCharacterProfileRespons;
using static StringTable.TableData;
using static StringTable;
using static SystemExtension.GameNumber.Extension;

namespace GELM;

/// <summary>Shows a player's profile. On their own profile, players can change the picture and the introduction.</summary>
public sealed partial class ProfileContentViewController : FrameContentViewControllerAbstract
{
    ProfileContentView? _contentView;

    public int playerNo { get; private set; }
    public int guildNo { get; private set; }

    public ProfileContentView contentView => _contentView ??= Object.Get<ProfileContentView>()!;

    FrameWindowNavigation Navigation => frameWindowController.frameWindowNavigation;

    public static ProfileContentViewController Create() =>
        UIUtil.CreateUI<ProfileContentView>("GELM/Profile/ProfileContentView").Object.GetOrAdd<ProfileContentViewController>();

    /// <summary>Shows the profile of a player. Coroutines of the page that are still running are stopped.</summary>
    public void UpdateContent(int playerNo, bool useGuildInfoButton)
    {
        StopAllTasks();
        StartTask(UpdateContentInternal(playerNo, useGuildInfoButton));
    }

    protected override void OnCreate()
    {
        var view = contentView;
        view.introductionInputPlaceholder.Value = GetStringTable(ProfileUI7);
        view.introductionInput.inputField.OnEndEdit.Add(OnSubmitIntroductMessage);
        Wire(view.nameHistoryButton, view.nameHistoryButtonText, ProfileUI37, () => NameHistoryWindowController.Create(playerNo, Navigation));
        Wire(view.deletedListButton, view.deletedListButtonText, ProfileUI38, () => RestoreCharacterController.Create(null, 0, Navigation));
        Wire(view.guildInfoButton, view.guildInfoButtonText, GuildMenuUI1, () => GuildWindowController_Other.Create(guildNo, Navigation));
        Wire(view.iconChangeButton, view.iconChangeButtonText, ProfileUI19, () =>
        {
            StopAllTasks();
            StartTask(OnClickCustomProfileIconInternal());
        });
        ShowOwn(false);
        view.guildInfoButton.Object.Active = false;

        void Wire(Button button, Text caption, TableData text, Action onClick)
        {
            caption.Value = GetStringTable(text);
            button.OnClick.Add(onClick);
        }
    }

    void ShowOwn(bool isOwn)
    {
        var view = contentView;
        var input = contentView.introductionInput;
        view.iconChangeButton.Object.Active = isOwn;
        view.deletedListButton.Object.Active = isOwn;
        input.button.Object.Active = isOwn;
        input.inputField.Interactable = isOwn;
        view.introductionInputPlaceholder.Enabled = isOwn;
    }

    // Sends the introduction when typing ends. The page may already be closed, for example after a lost connection, so an object outside of
    // the page sends it.
    static void OnSubmitIntroductMessage(string text)
    {
        if (NetManager.inst.Exists())
            NetManager.inst.StartSendingWords(SendWords(CommonUtilBase.ReplaceUserInputText(text, permitNewLine: true)));
    }

    // Tells the player if the introduction could not be saved, because others would still read the old one.
    static IEnumerator SendWords(string words)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.SetCharacterProfileStart(answer => result = answer, words);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            yield return OkDialog.Create(null, GetStringTable(ProfileUI1), SystemUI1);
    }

    // Content of the profile.

    public void ClearInfoText()
    {
        foreach (var row in contentView.infoAreaRoot.Children)
        {
            if (row != contentView.infoTextTemplate.Object)
                row.Destroy();
        }
    }

    public void AddInfoText(string labelStr, string textStr) => contentView.infoTextTemplate.AddCopy(contentView.infoAreaRoot).SetText(labelStr, textStr);

    /// <summary>Shows a profile that is already loaded.</summary>
    public void SetContent(CharacterProfileInfo info, bool isOwn)
    {
        playerNo = info.character_no;
        guildNo = info.guild_no;
        ClearInfoText();
        ShowOwn(isOwn);
        AddInfoText(GetStringTable(ProfileUI2), Markup.Escape(info.character_name ?? ""));
        AddInfoText(GetStringTable(ProfileUI9), info.character_no.DigitText());
        AddInfoText(GetStringTable(ProfileUI10), isOwn || info.release_enabled ? info.inspection_index.CpText() : GetStringTable(FriendProfileUI16));
        if (info.equipRank > 0)
            AddInfoText(GetStringTable(StatusMainUI44), info.equipRank.EquipRankText());
        AddInfoText(GetStringTable(ProfileUI14), info.level.LvText());
        AddInfoText(GetStringTable(ProfileUI3), GlobalResources.instance.jobData.GetFullName(info.job_no));
        AddInfoText(GetStringTable(ProfileUI4), info.guild_name is { Length: > 0 } guild ? Markup.Escape(guild) : GetStringTable(ProfileUI5));
        if (isOwn)
        {
            AddInfoText(GetStringTable(ProfileUI13), Morvik.DateUtil.DateTextFromSeconds(info.create_date, "yyyy.MM.dd"));
            AddInfoText(GetStringTable(ProfileUI11), PlayerController.inst.playerStatus.money.MoneyText().MoneyPrefixed());
        }
        contentView.introductionInput.SetText(GlobalResources.instance.wordNGChatData.ChangeString(info.message ?? ""));
        contentView.introductionInput.Object.Active = isOwn || info.message is { Length: > 0 };
    }

    IEnumerator UpdateContentInternal(int targetPlayerNo, bool useGuildInfoButton)
    {
        ClearInfoText();
        CommonUtilBase.CreateConnectDialog();
        try
        {
            GetCharacterProfileRespons? profile = null;
            yield return CommonApi.GetCharacterProfileStart(reply => profile = reply, targetPlayerNo);
            if (profile is not { info: var info })
                yield break;
            var isOwn = info.character_no == PlayerController.inst.playerNo;
            SetContent(info, isOwn);
            contentView.guildInfoButton.Object.Active = useGuildInfoButton && guildNo != 0;
            if (guildNo != 0 && guildNo == PlayerController.inst.guildNo)
                yield return AddContribution(info.character_no);
            if (isOwn)
                yield return AddAdventurePoints();
            StartTask(contentView.profileIcon.LoadPlayerIconImage(info.cdn_dir, isForce: false, info.character_no));
            yield return ShowFigure();
        }
        finally
        {
            CommonUtilBase.DeleteConnectDialog();
        }
    }

    IEnumerator AddContribution(int memberNo)
    {
        long? paid = null;
        yield return CommonApi.GetGuildInfoStart((_, members) =>
        {
            foreach (var member in members.Where(member => member.charactor_no == memberNo))
                paid = member.total_payment;
        }, guildNo, include_member: true, request_ability: true);
        if (paid is { } points)
            AddInfoText(GetStringTable(GuildMemberInfoUI16), points.GpText().GpPrefixed());
    }

    IEnumerator AddAdventurePoints()
    {
        ChrStatResponsePacket? status = null;
        yield return CommonApi.GetCharaStatusStart(reply => status = reply);
        if (status is { inAdventureMaxPoint: > 0 })
            AddInfoText(GetStringTable(ProfileUI12), $"{status.inAdventurePoint.DpText()}/{status.inAdventureMaxPoint.DpText()}");
    }

    IEnumerator ShowFigure()
    {
        CharacterLooksInfoResponsePacket? looks = null;
        yield return Morvik.ServerAPI.CharacterLooksInfoRequest(reply => looks = reply, playerNo);
        if (looks is { result: ServerApiResult.GAMEAPIRESULT_OK })
            contentView.avatarViewer.PreviewStart(new AvatarDisplay(looks, AvatarUtil.GetEquipId));
    }
}
