using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Tells who a player is. Of oneself, picture and words can be changed here.</summary>
public sealed partial class ProfileContentViewController : FrameContentViewControllerAbstract
{
    ProfileContentView? _contentView;

    public int playerNo { get; private set; }
    public int guildNo { get; private set; }

    public ProfileContentView contentView => _contentView ??= Object.Get<ProfileContentView>()!;

    FrameWindowNavigation Navigation => frameWindowController.frameWindowNavigation;

    public static ProfileContentViewController Create() =>
        UIUtil.CreateUI<ProfileContentView>("GELM/Profile/ProfileContentView").Object.GetOrAdd<ProfileContentViewController>();

    /// <summary>Shows a player anew. Whatever the page still does ends.</summary>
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
        var (view, input) = (contentView, contentView.introductionInput);
        view.iconChangeButton.Object.Active = view.deletedListButton.Object.Active = isOwn;
        input.button.Object.Active = input.inputField.Interactable = view.introductionInputPlaceholder.Enabled = isOwn;
    }

    void OnSubmitIntroductMessage(string text) => StartTask(SendWords(CommonUtilBase.ReplaceUserInputText(text, permitNewLine: true)));

    // Words that did not arrive must not look as if others read them.
    IEnumerator SendWords(string words)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.SetCharacterProfileStart(answer => result = answer, words);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            yield return OkDialog.Create(null, GetStringTable(ProfileUI1), SystemUI1);
    }
}
