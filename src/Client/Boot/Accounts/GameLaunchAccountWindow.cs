/*
 * Shows accounts and characters in two scroll lists, which it fills with copies of two prefab
 * cells. Clear prepares the window by hiding the prefabs and emptying both lists; AddAccount then
 * appends one cell per call, while ShowCharacters replaces the previous characters. The window
 * takes no decisions itself: it exposes its buttons and returns the account cells so that the
 * controller can attach handlers.
 */
namespace GELM;

/// <summary>Window with a list of accounts, and the characters of the selected account beside it.</summary>
public sealed class GameLaunchAccountWindow : UIPanel
{
    [Bound] Text _titleText = null!, _detailText = null!, _accountListTitleLabel = null!, _charaListTitleLabel = null!, _nonText = null!, _connectButtonLabel = null!, _inheritButtonLabel = null!;
    [Bound] ScrollView _accountListRect = null!, _charaListRect = null!;
    [Bound] AccountListCell _accountListCellPrefab = null!;
    [Bound] CharaListCell _charaListCellPrefab = null!;

    [field: Bound] public Button connectButton { get; } = null!;
    [field: Bound] public Button inheritButton { get; } = null!;

    public override void SelectFirstObject() => connectButton.Select();

    public AccountListCell AddAccount(int accountNo, string name)
    {
        var cell = _accountListCellPrefab.AddCopy(_accountListRect.Content!.Object);
        cell.Show(accountNo, name);
        cell.toggle.GetOrAddComponent<PressedByFocus>().next = connectButton;
        return cell;
    }

    public void ShowCharacters(AccountListResponse.CharacterData[] characters)
    {
        Clear(_charaListRect);
        foreach (var character in characters)
            _charaListCellPrefab.AddCopy(_charaListRect.Content!.Object).Show(character);
        // The text appears only for an account without characters.
        _nonText.Object.Active = characters.Length == 0;
    }

    /// <summary>
    /// Hides the prefabs before emptying the lists. The private Clear destroys only active
    /// children, so a prefab that lies inside a list survives and can be copied again.
    /// </summary>
    public void Clear()
    {
        _accountListCellPrefab.Object.Active = false;
        _charaListCellPrefab.Object.Active = false;
        Clear(_accountListRect);
        Clear(_charaListRect);
    }

    protected override void OnCreate()
    {
        ShowSystemText(_titleText, "GameLaunchSettingUI3");
        ShowSystemText(_detailText, "WorldName_UI_4");
        ShowSystemText(_accountListTitleLabel, "GameLaunchSettingUI6");
        ShowSystemText(_charaListTitleLabel, "GameLaunchSettingUI7");
        ShowSystemText(_nonText, "GameLaunchSettingUI14");
        ShowSystemText(_connectButtonLabel, "GameLaunchSettingUI4");
        ShowSystemText(_inheritButtonLabel, "GameLaunchSettingUI5");
    }

    // Only built-in texts are available here, because the downloaded texts have not been loaded yet.
    static void ShowSystemText(Text text, string key) => text.Value = StringTable.GetSystemString(key, text.Value);

    static void Clear(ScrollView list)
    {
        // ToArray collects the children first, so that destroying them cannot disturb the
        // enumeration.
        foreach (var child in list.Content!.Object.Children.Where(child => child.Active).ToArray())
            child.DestroyNow();
    }
}
