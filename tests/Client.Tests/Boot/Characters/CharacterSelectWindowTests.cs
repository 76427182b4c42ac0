/*
 * Builds the character selection window on the scene UI layer for each test and drives it with
 * list packets, clicks and keys. List makes the packet, SetCharaList turns it into bars, and Bars
 * reads the active bars back as one string, so a test compares the whole list at once. The
 * callbacks a test adds to the window record which action a bar leads to. Before clicks or keys
 * are sent, Settle has to run on the filled list.
 */
using static StringTable;
using static StringTable.TableData;

public class CharacterSelectWindowTests : WindowTest
{
    readonly CharacterSelectWindow _window;

    public CharacterSelectWindowTests() => _window =
        UIUtil.CreatePanelUI<CharacterSelectWindow>("GELM/CharacterSelect/CharacterSelectWindow", CanvasManager.Layer.SceneUI);

    /// <summary>
    /// Only a Chara bar adds its character number; the other bars give just their type, as in
    /// "Chara8 Empty".
    /// </summary>
    string Bars => string.Join(' ',
        _window.Object.GetAllBelow<CharacterSelectBar>(withInactive: false)
            .Select(bar =>
                $"{bar.type}{(bar.type == CharacterSelectBar.Type.Chara ? bar.info.inCharaNo : "")}"));

    /// <summary>
    /// The first argument is the slot limit, not the number of entries: List(3, 8) describes three
    /// slots of which character 8 takes one.
    /// </summary>
    static ChrListResponsePacket List(byte slots, params int[] characters) =>
        new() { inChrMax = slots, inCharaInfo = [.. characters.Select(no => new ChrListResponsePacket.LoginCharacterInfo { inCharaNo = no, inCharaName = $"<b>{no}" })] };

    [Fact]
    public void CharacterListShowsCharactersThenFreeSlotsThenSlotPurchase()
    {
        var clicks = new List<string>();
        _window.onClickBar.Add(info => clicks.Add($"character {info.inCharaNo}"));
        _window.onClickCreate.Add(() => clicks.Add("create"));
        _window.onClickUnlockSlot.Add(() => clicks.Add("unlock"));

        _window.SetCharaList(List(3, 8), validExtension: true);
        // Three slots less one character leave two Empty bars, and validExtension adds the
        // purchase bar behind them.
        Assert.Equal("Chara8 Empty Empty Extension", Bars);
        Settle();
        foreach (var bar in _window.Object.GetAllBelow<CharacterSelectBar>(withInactive: false))
            Click(bar);
        // Both free slots call the same create callback, hence "create" twice.
        Assert.Equal(["character 8", "create", "create", "unlock"], clicks);

        // A second list replaces the bars of the first. Two characters fill both slots, and
        // without the extension no other bar remains.
        _window.SetCharaList(List(2, 8, 9), validExtension: false);
        Assert.Equal("Chara8 Chara9", Bars);
        _window.SetSelect(9, withScroll: true);
        Assert.Equal(9, _window.selectedBar!.info.inCharaNo);
        // No character has number 0, so this clears the selection.
        _window.SetSelect(0, withScroll: false);
        Assert.Null(_window.selectedBar);
    }

    [Fact]
    public void KeysChooseCharactersAndPassOverFreeSlots()
    {
        var clicks = new List<string>();
        _window.onClickBar.Add(info => clicks.Add($"character {info.inCharaNo}"));
        _window.onClickCreate.Add(() => clicks.Add("create"));
        _window.onClickUnlockSlot.Add(() => clicks.Add("unlock"));
        _window.SetCharaList(List(3, 8, 9), validExtension: true);
        Settle();
        _window.Object.GetAllBelow<CharacterSelectBar>(withInactive: false)[0].button.Select();
        foreach (var key in (KeyCode[])[KeyCode.DownArrow, KeyCode.UpArrow, KeyCode.DownArrow, KeyCode.DownArrow, KeyCode.DownArrow])
            Tap(key);
        Assert.Equal(CharacterSelectBar.Type.Extension, EventSystem.Current!.Selected!.GetAbove<CharacterSelectBar>()!.type);
        // The keys end on the purchase bar, yet neither create nor unlock was called: reaching a
        // bar by key must not act like a click on it.
        Assert.Equal(["character 8", "character 9"], clicks);
    }

    [Fact]
    public void EmptyCharacterListSelectsCreateButton()
    {
        _window.SetCharaList(List(2), validExtension: true);
        _window.SetSelect(0, withScroll: true);
        // The assertion holds only if both buttons are disabled, as there is no character to play
        // or delete.
        Assert.False(Part<Button>(_window, "okButton").Interactable || Part<Button>(_window, "deleteButton").Interactable);
        _window.SelectFirstObject();
        Assert.Equal(CharacterSelectBar.Type.Empty, EventSystem.Current!.Selected!.GetAbove<CharacterSelectBar>()!.type);
    }

    /// <summary>
    /// Level 0 shows nothing even when hours are given. For hours, -1 reads "for ever" and 0 leaves
    /// out the line, while isInspected replaces the whole text. Each | stands for a line break.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 5, false, false, "")]
    [InlineData(1, 12, -1, true, false, "since 2026-12-1 (2)||play for 12|trade for ever|no moving|")]
    [InlineData(1, 0, 0, false, false, "since 2026-12-1 (2)||")]
    [InlineData(1, 12, 0, true, true, "inspected")]
    public void AccountRestrictionsAreShownInCharacterSelection(int level, int hours, int tradeHours, bool isStaying, bool isInspected, string text)
    {
        // Short texts replace the wordings so that the expected strings can be spelled out. They
        // are nested: 12 hours first become "for 12" and then "play for 12".
        foreach (var (key, value) in (ReadOnlySpan<(TableData, string)>)[(CharacterSelectUI29, "since {0}-{1}-{2} ({3})"), (CharacterSelectUI30, "for ever"),
            (CharacterSelectUI31, "for {0}"),
            (CharacterSelectUI32, "play {0}"), (CharacterSelectUI33, "trade {0}"), (CharacterSelectUI34, "no moving"), (CharacterSelectUI36, "inspected")])
            SetStringTable(key, value);
        _window.SetBanInfo(level, isStaying, hours, tradeHours, new(2026, 12, 1), 2, isInspected);
        Assert.Equal((text, text.Length > 0), (Part<Text>(_window, "banDescLabel").Value.Replace('\n', '|'), _window.Object.FindDeep("banPanelRoot")!.Active));
    }
}
