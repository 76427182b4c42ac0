/*
 * Lets the player type a new guild name, checks it against the old one and the guild's points, and
 * sends it to the server after a confirmation. CheckAvailability is the shared test: it switches
 * the button while typing, after editing and when the points change, and ChangeNameTask runs it
 * once more before anything is sent. The old name and the points come in through Create, and the
 * points are then kept current by a subscription. The window closes only after a success.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that changes the guild's name, for guild points.</summary>
public sealed class GuildNameChangeWindowController : FrameWindowController
{
    const string ChangeKey = "GuildNameChangeWindowController::ChangeNameTask";

    string _baseName = "", _inputName = "";
    long _guildPoint;

    public override string frameTitle => GetStringTable(GuildNpcMenuUI17);

    /// <summary>
    /// Points equal to the price are enough.
    /// </summary>
    bool _preconditionOk => _guildPoint >= GuildUtil.GuildPointOfNameChange();

    public static GuildNameChangeWindowController Create(FrameWindowNavigation? navi, string baseName, long guildPoint)
    {
        var window = Create<GuildNameChangeWindowController>(navi);
        window._baseName = baseName;
        window._inputName = baseName;
        window._guildPoint = guildPoint;
        return window;
    }

    // Stored names contain non-breaking spaces, typed ones plain spaces. Both count as the same name.
    public bool CheckAvailability(string name) =>
        _preconditionOk && name.Length > 0 && name.Replace('\u00a0', ' ') != _baseName.Replace('\u00a0', ' ');

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        AddCategory(0, "", "", UiWindowNameEnum.GuildInfoExec);
        SelectCategoryById(0);
        yield break;
    }

    /// <summary>
    /// The category is added with an empty resource path, so the page is made here instead, from a
    /// general confirmation view.
    /// </summary>
    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => ContractConfirmContentView.Create();

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (ContractConfirmContentView)info.contentView!;
        page.message.Value = GetStringTable(GuildNameChangeUI1);
        page.conditionsTitle.Value = GetStringTable(GuildNameChangeUI2);
        ShowPoints(page);
        // Points can change while the window is open. The button is tested again too, as a name
        // that was fine a moment ago may no longer be affordable, or the other way round.
        Follow(GuildDataController.onPointsChanged, points =>
        {
            _guildPoint = points;
            ShowPoints(page);
            page.decideButton.Interactable = CheckAvailability(page.inputField.Text);
        });
        page.inputTitleText.Value = GetStringTable(GuildCreateUI7);
        page.placeholder.Value = $"{GetStringTable(GuildCreateUI8)} ({GetStringTable(GuildCreateUI9)})";
        page.inputField.CharacterLimit = GuildUtil.GUILD_NAME_CHARACTER_LIMIT;
        // Set before the handler is added, so filling in the old name does not run it.
        page.inputField.Text = _baseName;
        page.inputField.OnValueChanged.Add(text => page.decideButton.Interactable = CheckAvailability(text));
        page.inputField.OnEndEdit.Add(text =>
        {
            // The name rules may alter the typed text, so the field is updated to show the result.
            // The button is then set by hand for the altered name.
            _inputName = GuildUtil.RegulationCheckForGuildName(text);
            page.inputField.SetSilently(_inputName);
            page.decideButton.Interactable = CheckAvailability(_inputName);
        });
        page.decideButtonText.Value = GetStringTable(EnterUI1);
        // The field starts with the old name, which does not count as a change.
        page.decideButton.Interactable = false;
        // The rules are applied again on the click, because the field's text may not have gone
        // through OnEndEdit yet.
        page.decideButton.OnClick.Add(() => StartTask(ChangeNameTask(GuildUtil.RegulationCheckForGuildName(page.inputField.Text))));
    }

    void ShowPoints(ContractConfirmContentView page)
    {
        // Runs again on each change of points, so without clearing the lines would pile up. The
        // format groups digits, so 12345 points appear as 12,345 where the comma is the separator.
        page.ClearConditions();
        page.AddConditions(GetStringTable(GuildRoomCreateUI6, $"{GuildUtil.GuildPointOfNameChange():#,0}", $"{_guildPoint:#,0}"), _preconditionOk);
    }

    IEnumerator ChangeNameTask(string name)
    {
        // The button was tested with the text as typed, but name has been through the rules and
        // may now be empty or equal to the old name. In that case the task ends without a message.
        if (taskBlockGroup.isBlocking || !CheckAvailability(name))
            yield break;
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        // Escaped for the dialogs, which would otherwise read markup in the name. The request
        // sends the name itself.
        var shown = Markup.Escape(name);
        // Held across question, request and answer, so a second click cannot start another change.
        // Leaving by yield break releases it as well.
        using (taskBlockGroup.Block(ChangeKey))
        {
            yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(GuildNameChangeUI3), GetStringTable(GuildNameChangeUI4, shown));
            if (!isSure)
                yield break;
            yield return CommonUtilBase.WhileConnecting(NetManager.inst.ExchangePacket<GuildNameChangeResponsePacket>(reply => result = reply.result,
                new GuildNameChangeRequestPacket(name)));
            yield return result == GAMEAPIRESULT_OK ? OkDialog.Tell(GuildNameChangeUI7, GuildNameChangeUI8, shown)
                : OkDialog.Create(null, GetStringTable(GuildNameChangeUI5), result switch
                {
                    GAMEAPIRESULT_ALREADY_EXIST_SAME_NAME_GUILD => GetStringTable(GuildCreateUI14, shown),
                    GAMEAPIRESULT_INVAILD_PARAMETER => GetStringTable(GuildCreateUI15),
                    _ => GuildRefusal.Text(result, GetStringTable(GuildNameChangeUI6)),
                });
        }
        // After a refusal the window stays open with the typed name, so the player can change it
        // and try again.
        if (result == GAMEAPIRESULT_OK)
            Close();
    }
}
