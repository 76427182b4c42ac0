using System.Globalization;

/// <summary>Button that turns the pages of the shortcut bar. Each page has its own colour.</summary>
public sealed class ChangeTouchButton : TouchButton
{
    static readonly (Color face, Color text, Color outline)[] looks =
    [
        (Color.Rgb(0xFF0000), Color.White, Color.Black),
        (Color.Rgb(0x0000FF), Color.White, Color.Black),
        (Color.Rgb(0xFFEB04), Color.Black, Color.White),
        (Color.Rgb(0x00FF00), Color.Black, Color.White),
        (Color.White, Color.Black, Color.White),
    ];

    [Bound] Graphic backgroundImage = null!;
    [Bound] Text pageText = null!;

    TextOutline textEffect => field ??= pageText.Object.GetOrAdd<TextOutline>();

    /// <summary>Shows the number and the colour of a page; the index starts at 0.</summary>
    public void ShortCutIndexLabelChange(int index)
    {
        pageText.Value = (index + 1).ToString(CultureInfo.InvariantCulture);
        if (index >= 0 && index < looks.Length)
            (backgroundImage.Color, pageText.Color, textEffect.Color) = looks[index];
    }
}

/// <summary>Current page of the shortcut bar, and the action that turns to the next one.</summary>
public sealed class ChangeTouchButtonController
{
    public GameEvent<int> onPageChanged { get; } = new();

    public int index => ShortCutManager.m_inst?.shortCutPageIndex ?? 0;

    public void RegistEvent(ChangeTouchButton button)
    {
        button.ButtonUpExecEvent += OnClick;
        button.ShortCutIndexLabelChange(index);
        onPageChanged.Add(button.ShortCutIndexLabelChange);
    }

    public void UnRegistEvent(ChangeTouchButton button)
    {
        button.ButtonUpExecEvent -= OnClick;
        onPageChanged.Remove(button.ShortCutIndexLabelChange);
    }

    public void OnClick()
    {
        ShortCutManager.m_inst?.AllButtonCancel();
        ShortCutManager.m_inst?.ShortCutChange();
    }
}
