/// <summary>
/// Operates the character creation window by keyboard and mouse and checks which button has the
/// focus and which gender is reported. The click handlers record a letter and call SelectMale or
/// SelectFemale, since the window leaves the actual choice to its owner.
/// </summary>
public class CharacterCreateWindowTests : WindowTest
{
    [Fact]
    public void ArrowKeysSelectGenderOnlyWhenMovingBetweenGenderButtons()
    {
        var window = UIUtil.CreatePanelUI<CharacterCreateWindow>("GELM/CharacterCreate/CharacterCreateWindow", CanvasManager.Layer.SceneUI);
        var chosen = "";
        window.onClickMale.Add(() =>
        {
            chosen += "m";
            window.SelectMale();
        });
        window.onClickFemale.Add(() =>
        {
            chosen += "f";
            window.SelectFemale();
        });
        window.SelectMale();
        Settle();
        Tap(KeyCode.UpArrow);
        window.SelectFirstObject();
        Step();
        Tap(KeyCode.DownArrow);
        Step();
        Assert.Equal("f", chosen);

        // Focus that reaches the male button from outside the gender buttons must not change the
        // gender, so chosen stays "f" until Return is pressed.
        Part<Button>(window, "okButton").Select();
        Step();
        Part<Button>(window, "maleButton").Select();
        Step();
        Assert.Equal("f", chosen);
        Tap(KeyCode.Return);
        Assert.Equal("fm", chosen);
        // Male is already chosen now, so Return moves on to the OK button.
        Tap(KeyCode.Return);
        Assert.Same(Part<Button>(window, "okButton").Object, EventSystem.Current!.Selected);
    }

    [Fact]
    public void ClosingDialogReturnsFocusToClickedButton()
    {
        var window = UIUtil.CreatePanelUI<CharacterCreateWindow>("GELM/CharacterCreate/CharacterCreateWindow", CanvasManager.Layer.SceneUI);
        window.SelectMale();
        window.onClickOk.Add(() => OkDialog.Create(null, "Choose a name", "That one is taken."));
        Settle();
        // Moves the focus by key first, so the final check shows that it returns to the clicked
        // button and not to an earlier one.
        Tap(KeyCode.UpArrow);
        Step();

        Click(Part<Button>(window, "okButton"));
        Settle();
        Tap(KeyCode.Return);
        Settle();
        Assert.Null(Scenes.FindComponent<OkDialog>());
        Assert.Same(Part<Button>(window, "okButton").Object, EventSystem.Current!.Selected);
    }
}
