/// <summary>A dialog with one button that performs an action, and one that cancels it.</summary>
public interface IYesNoDialog
{
    Button yesButton { get; }

    /// <summary>Whether "No" is selected first. Set this if an accidental "Yes" would do harm.</summary>
    bool beginsOnNo { get; set; }
}

/// <summary>Marks questions about actions that cannot be undone.</summary>
public static class LastingAnswer
{
    /// <summary>Colours the "Yes" button red, and selects "No" first.</summary>
    public static T ForGood<T>(this T question) where T : IYesNoDialog
    {
        question.beginsOnNo = true;
        var yes = question.yesButton;
        var kit = Sprites.Atlas("kit");
        ((Image)yes.TargetGraphic!).Sprite = kit.Get("button-danger");
        yes.Look.HoveredSprite = kit.Get("button-danger-hover");
        yes.Look.PressedSprite = kit.Get("button-danger-pressed");
        yes.Look.Label!.Color = Color.White;
        return question;
    }
}
