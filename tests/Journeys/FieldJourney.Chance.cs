using GELM;

// Random clicks, as a player might make them.
public abstract partial class FieldJourney
{
    /// <summary>Clicks a random control on the screen. Like players, it answers open dialogs most of the time.</summary>
    protected void ClickAnything(Random chance, List<string> clicked)
    {
        var controls = Scenes.FindComponents<Selectable>()
            .FindAll(one => one.Object.ActiveInHierarchy && one.IsInteractable
                && one.Object.GetAbove<Canvas>()?.Camera is not null);
        if (chance.Next(4) > 0 && controls.FindAll(one => one.Object.GetAbove<DialogBase>() is not null) is { Count: > 0 } answers)
            controls = answers;
        switch (chance.Next(8))
        {
            case 0:
                clicked.Add("Escape");
                Press(KeyCode.Escape, 0.05);
                break;
            case 1:
                clicked.Add("the world");
                Click(new Vector2(chance.Next(Screen.Main.Width), chance.Next(Screen.Main.Height)));
                break;
            case var _ when controls.Count > 0:
                var control = controls[chance.Next(controls.Count)];
                clicked.Add($"{control.Object.Name} '{control.Object.GetBelow<Text>()?.Value}'");
                Click(control);
                break;
        }
        // Some clicks follow each other quickly, while a window is still loading or before its dialog has appeared.
        Pass(chance.Next(3) == 0 ? 0.6 : chance.Next(4) / 60.0);
    }
}
