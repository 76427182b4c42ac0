/// <summary>A dialog that offers to do something or to leave it.</summary>
public interface IYesNoDialog
{
    Button yesButton { get; }

    /// <summary>Set where a hasty yes would be a nuisance.</summary>
    bool beginsOnNo { get; set; }
}

/// <summary>Questions about what cannot be undone.</summary>
public static class LastingAnswer
{
    /// <summary>Makes "Yes" red, and lets the dialog begin on "No".</summary>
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
