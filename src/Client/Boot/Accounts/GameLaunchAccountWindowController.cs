/*
 * Connects the account window with the stored account choice. Create builds the window and its
 * button handlers, and UpdateContent then fills it from the server's answer; switching on a toggle
 * stores that account number here and shows its characters. The connect button makes the choice
 * final after a confirmation, whereas the inherit button transfers an account and quits the game.
 * Both handlers use the same block key, so neither can start while the other is running.
 */
using System.Collections;
using Morvik.Context.PlayerPrefsService;

namespace GELM;

/// <summary>Lets a player with several accounts choose one. The window closes after the choice.</summary>
public sealed class GameLaunchAccountWindowController : Component
{
    const string taskBlockKey = "OnClickButton";

    readonly TaskBlockGroup taskBlockGroup = new();
    (int no, AccountListResponse.CharacterData[] characters)[] accounts = [];
    GameLaunchAccountWindow _contentView = null!;

    /// <summary>
    /// Starts with the account stored in GameLaunchSetting; 0 means that none has been chosen, and
    /// UpdateContent then preselects the first.
    /// </summary>
    public int selectedAccountNo { get; private set; } = GameLaunchSetting.selectAccountNo;

    /// <summary>
    /// Gives -1 while the list lacks the selected number, for example before UpdateContent or when
    /// the stored account is missing from the answer.
    /// </summary>
    public int selectAccountIndex => Array.FindIndex(accounts, account => account.no == selectedAccountNo);

    public static GameLaunchAccountWindowController Create()
    {
        var window = UIUtil.CreatePanelUI<GameLaunchAccountWindow>("GELM/GameLaunchSetting/GameLaunchAccountWindow", CanvasManager.Layer.SceneUI);
        var controller = window.Object.Add<GameLaunchAccountWindowController>();
        controller._contentView = window;
        window.connectButton.OnClick.Add(() => controller.StartTask(controller.OnClickConnectButton()));
        window.inheritButton.OnClick.Add(() => controller.StartTask(controller.OnClickInheritButton()));
        return controller;
    }

    public void UpdateContent(AccountListResponse accountListResponse)
    {
        var characters = accountListResponse.characterDatas ?? [];
        // Union keeps the order of accountNos, removes duplicates and appends accounts known only
        // through their characters: accountNos 5 and 7 with characters of 7 and 9 give 5, 7, 9.
        accounts = [.. (accountListResponse.accountNos ?? []).Union(characters.Select(character => character.accountNo))
            .Select(no => (no, characters.Where(character => character.accountNo == no).ToArray()))];

        _contentView.Clear();
        for (var i = 0; i < accounts.Length; i++)
        {
            var cell = _contentView.AddAccount(accounts[i].no, AccountName(i));
            // Attached before IsOn is set, so that the handler also reacts to the preselection and
            // shows the characters.
            cell.toggle.OnValueChanged.Add(isOn => OnSelectAccountCell(isOn, cell));
            // With 0, the first cell matches; once its handler has stored its number, the later
            // cells no longer do.
            if (selectedAccountNo == 0 || selectedAccountNo == cell.accountNo)
                cell.toggle.IsOn = true;
        }
    }

    /// <summary>
    /// The name contains the position in the list, not the account number: accounts 17 and 42 are
    /// numbered 1 and 2.
    /// </summary>
    static string AccountName(int index) => string.Format(StringTable.GetSystemString("GameLaunchSettingUI9", "{0}"), index + 1);

    void OnSelectAccountCell(bool isOn, AccountListCell cell)
    {
        // The cell that loses the selection reports a change too, but only the one that gains it
        // matters.
        if (!isOn)
            return;
        selectedAccountNo = cell.accountNo;
        _contentView.ShowCharacters(accounts[selectAccountIndex].characters);
    }

    IEnumerator OnClickConnectButton()
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        // The block lasts until the coroutine ends, including the wait for the dialog, so clicks
        // in the meantime do nothing.
        using var _ = taskBlockGroup.Block(taskBlockKey);

        var account = selectAccountIndex >= 0 ? AccountName(selectAccountIndex) : StringTable.GetSystemString("GameLaunchSettingUI11", "");
        var isChosen = false;
        yield return YesNoDialog.Create(isYes => isChosen = isYes, StringTable.GetSystemString("GameLaunchSettingUI12", ""),
            $"{StringTable.GetSystemString("GameLaunchSettingUI3", "")}：{account}\n", StringTable.YesNoUI1, StringTable.YesNoUI2);
        if (isChosen)
            OnClose();
    }

    /// <summary>
    /// Transfers an account from another device to this one. The game closes afterwards, because it must be restarted with the transferred
    /// account.
    /// </summary>
    IEnumerator OnClickInheritButton()
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var _ = taskBlockGroup.Block(taskBlockKey);

        var isTransferred = false;
        yield return InheritingManager.ExecuteSms(result => isTransferred = result);
        if (!isTransferred)
            yield break;
        yield return OkDialog.Create(null, StringTable.GetSystemString("LoginUI18", ""), StringTable.GetSystemString("LoginUI19", ""),
            StringTable.OkUI1, DialogBase.BackgroundType.TintButton);
        PaidShopUtil.DeleteCache();
        Services.ApplicationQuit(true);
    }

    void OnClose()
    {
        AccountInfo.inst.accountNo = selectedAccountNo;
        // The next controller starts with this number as its selection.
        GameLaunchSetting.selectAccountNo = selectedAccountNo;
        // The controller sits on the window's object, so this removes both.
        Object.Destroy();
    }
}
