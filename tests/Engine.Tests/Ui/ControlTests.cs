namespace Engine.Tests.Ui;

public class ControlTests : UiTest
{
    [Fact]
    public void ArrowKeysSelectNearestControlAndRepeat()
    {
        var buttons = Enumerable.Range(0, 12).Select(i => Control<Button>($"{i}", 100, 900 - i * 60)).ToArray();
        Control<Button>("aside", 400, 840);
        buttons[1].Interactable = false;
        buttons[0].Select();
        Input.SetKey(KeyCode.DownArrow, true);
        Step();
        Assert.Same(buttons[2].Object, Events.Selected);
        Step(29);
        Assert.Same(buttons[2].Object, Events.Selected);
        Step(2);
        Assert.Same(buttons[3].Object, Events.Selected);
        Step(7);
        Assert.Same(buttons[4].Object, Events.Selected);
    }

    [Fact]
    public void ConfirmKeyClicksButtonOnceOnRelease()
    {
        var clicks = 0;
        var button = Control<Button>("ok", 100, 100);
        button.OnClick.Add(() => clicks++);
        button.Select();
        Input.SetKey(KeyCode.Return, true);
        Step();
        Assert.Equal((ControlState.Pressed, 0), (button.State, clicks));
        Input.SetKey(KeyCode.Return, false);
        Step();
        Assert.Equal((ControlState.Selected, 1), (button.State, clicks));
    }

    [Fact]
    public void ButtonAppearanceFollowsItsState()
    {
        Sprite own = new(White.Sprite.Texture, "own", 0, 0, 1, 1), grey = new(White.Sprite.Texture, "grey", 0, 0, 1, 1);
        var button = Control<Button>("ok", 0, 0);
        var image = button.Get<Image>()!;
        image.Sprite = own;
        button.TargetGraphic = image;
        button.Look.DisabledSprite = grey;
        button.Look.Sink = 3;
        button.Interactable = false;
        Assert.Same(grey, image.Sprite);
        button.Interactable = true;
        Assert.Same(own, image.Sprite);
        Input.MoveMouse(new(20, 20));
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Step(5);
        Assert.Equal((new Vector2(0, -3), Vector2.Zero), (button.Object.Rect.Nudge, button.Object.Rect.AnchoredPosition));
        Assert.Equal(-543, Canvas.DrawList.Vertices[0].Position.Y);
    }

    [Fact]
    public void OneToggleOfAGroupIsOn()
    {
        var group = Box("group", 0, 0, 10, 10).Add<ToggleGroup>();
        var changes = new List<string>();
        var toggles = Enumerable.Range(0, 3).Select(i => Control<Toggle>($"{i}", i * 100, 0)).ToArray();
        foreach (var toggle in toggles)
        {
            toggle.Group = group;
            toggle.OnValueChanged.Add(on => changes.Add($"{toggle.Object.Name}{on}"));
        }
        Click(50, 20);
        Click(50, 20);
        Click(150, 20);
        Assert.Equal(["0True", "0False", "1True"], changes);
        toggles[2].SetSilently(true);
        Assert.Equal(3, changes.Count);
        Assert.Same(toggles[2], group.Current);
        toggles[2].IsOn = false;
        Assert.True(toggles[2].IsOn);
        group.AllowSwitchOff = true;
        toggles[2].IsOn = false;
        Assert.Null(group.Current);
    }

    [Fact]
    public void ASliderFollowsThePointerAndKeepsToWholeNumbers()
    {
        var slider = Control<Slider>("volume", 100, 0, 200, 20);
        slider.Handle = Box("handle", 0, 0, 0, 20, slider.Object).Rect;
        slider.Max = 10;
        slider.WholeNumbers = true;
        var values = new List<float>();
        slider.OnValueChanged.Add(values.Add);
        Pull(new(180, 10), new(500, 10), frames: 4);
        Assert.Equal([4, 8, 10], values);
        slider.SetSilently(5);
        slider.Select();
        Tap(KeyCode.LeftArrow);
        Tap(KeyCode.Return);
        Assert.Equal((4, 4), (slider.Value, values.Count));
        Assert.Equal(0.4f, slider.Handle.AnchorMin.X);
    }

    [Fact]
    public void TweensLastTheirDurationAndReuseOneComponent()
    {
        var thing = Box("panel", 0, 0, 10, 10);
        var group = thing.Add<GroupState>();
        var finished = 0;
        var tween = AlphaTween.Begin(thing, 0, 1, 0.25f);
        tween.OnFinished.Add(() => finished++);
        Assert.Equal(0, group.Alpha);
        Step(8);
        Assert.InRange(group.Alpha, 0.4f, 0.6f);
        Step(6);
        Assert.Equal((0, true), (finished, tween.Enabled));
        Step();
        Assert.Equal((1f, 1, false), (group.Alpha, finished, tween.Enabled));
        tween.PlayReverse();
        Step(16);
        Assert.Equal((0f, 2), (group.Alpha, finished));
        Assert.Same(tween, AlphaTween.Begin(thing, 1, 0.5f, 0));
        Assert.Equal((0.5f, false), (group.Alpha, tween.Enabled));
    }
}
