using static CanvasManager;

public class FocusTests : WindowTest
{
    sealed class Panel : UIPanel
    {
        public readonly List<string> Heard = [];
        public bool Refuses;

        public override bool SetFocus(bool isOn)
        {
            Heard.Add(isOn ? "focus" : "blur");
            return !Refuses && base.SetFocus(isOn);
        }

        public override bool OnBackKey()
        {
            Heard.Add("back");
            return true;
        }
    }

    sealed class Dragged : Component, IDrag
    {
        public bool Is;

        public void OnDrag(PointerEvent e) => Is = true;
    }

    static Panel Put(Layer layer)
    {
        var panel = new SceneObject("panel", isUi: true).Add<Panel>();
        Ui.RegistPanel(layer, panel);
        return panel;
    }

    [Fact]
    public void TopmostPanelHasFocusAndBackKeyUntilClosed()
    {
        var first = YesNoDialog.Create(null, "first");
        var second = YesNoDialog.Create(null, "second");
        var alert = YesNoDialog.Create(null, "", "alert", "yes", "no", layer: Layer.Alert);
        Settle();
        Assert.Same(alert, Ui.focusedUIPanel);
        Tap(PadButton.East);
        Assert.Same(second, Ui.focusedUIPanel);
        Settle();
        Assert.Equal((false, true), (alert.Exists(), second.Exists()));
        Tap(KeyCode.Escape);
        Settle();
        Assert.Same(first, Ui.focusedUIPanel);
        Assert.False(second.Exists());
    }

    [Fact]
    public void ADialogThatStillFadesLeavesTheBackKeyToThePanelBelow()
    {
        var below = Put(Layer.SceneUI);
        Step();
        var dialog = YesNoDialog.Create(null, "Sure?");
        Tap(KeyCode.Escape);
        Assert.Equal(["focus", "back"], below.Heard);
        Settle();
        Assert.Same(dialog, Ui.focusedUIPanel);
        Assert.Equal("blur", below.Heard[^1]);
    }

    // The last page of a conversation turns when the button goes down, and the next window may come up in the frame in which it is released.
    [Fact]
    public void BackButtonDoesNotCloseWindowThatAppearsAtItsRelease()
    {
        Put(Layer.SceneUI);
        Step();
        Input.SetPad(0, PadButton.East, true);
        Step(5);
        var next = Put(Layer.SceneUI);
        Input.SetPad(0, PadButton.East, false);
        Step();
        Assert.Equal(["focus"], next.Heard);
        Tap(PadButton.East);
        Assert.Equal(["focus", "back"], next.Heard);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, 5)]
    [InlineData(false, 11)]
    [InlineData(true, 0)]
    [InlineData(true, 12)]
    public void DoubleClickOpensOnlyOneConfirmationDialog(bool byPad, int framesBetween)
    {
        var panel = Put(Layer.SceneUI).Object;
        panel.Add<HitArea>();
        var button = panel.Add<Button>();
        button.OnClick.Add(() => YesNoDialog.Create(null, "Sure?"));
        Step();
        button.Select();
        Press();
        Step(framesBetween);
        Press();
        Settle();
        Assert.Single(Scenes.FindComponents<YesNoDialog>());

        void Press()
        {
            if (byPad)
                Tap(PadButton.South);
            else
                Click(button);
        }
    }

    // Each press would otherwise lead one step further: to the question, to "Yes", to the result, and back to the button.
    [Fact]
    public void RepeatedConfirmButtonDoesNotAnswerPurchaseDialog()
    {
        var bought = 0;
        var shop = Put(Layer.SceneUI).Object.Add<Button>();
        shop.OnClick.Add(() => YesNoDialog.Create(isYes => bought += isYes ? 1 : 0, "Buy it?"));
        Step();
        shop.Select();
        for (var n = 0; n < 20; n++)
        {
            Tap(PadButton.South);
            Step(10);
        }
        Assert.Equal((0, true), (bought, Scenes.FindComponent<YesNoDialog>().Exists()));
        Step(20);
        Tap(PadButton.South);
        Assert.Equal(1, bought);
    }

    [Fact]
    public void RapidClicksDoNotAnswerNewDialog()
    {
        LateClicks.Catch();
        var question = YesNoDialog.Create(null, "Sure?");
        Step();
        for (var n = 0; n < 6; n++)
        {
            Click(Part<Button>(question, "yesButton"));
            Step(10);
        }
        Assert.True(question.Exists());
    }

    // Players who have just worn, sold or used an item drag the list before the catching of late clicks ends.
    [Fact]
    public void ListFollowsDragWhileLateClicksAreCaught()
    {
        var dialog = OkDialog.Create(null, "", string.Join('\n', Enumerable.Range(1, 99)));
        Settle();
        var list = Part<ScrollView>(dialog, "scrollRect");
        LateClicks.Catch();
        Step();
        Input.MoveMouse(Center(list));
        Input.SetKey(KeyCode.Mouse0, true);
        for (var way = 0; way <= 100; way += 20)
        {
            Input.MoveMouse(Center(list) + new Vector2(0, way));
            Step();
        }
        Assert.InRange(list.Content!.AnchoredPosition.Y, 60, 100);
    }

    [Fact]
    public void DoubleClickDoesNotPressDifferentButtonUnderneath()
    {
        var panel = Put(Layer.SceneUI);
        var pressed = new List<string>();
        // Each click removes a button and uncovers the next one at the same position. The last two have the same name, like a button on a
        // page that has been rebuilt.
        foreach (var name in (string[])["Take all off", "Take off", "Take off"])
        {
            var cover = new SceneObject(name, panel.Object, isUi: true);
            cover.Rect.Fill();
            cover.Add<HitArea>();
            cover.Add<Button>().OnClick.Add(() =>
            {
                pressed.Add(name);
                cover.Active = false;
            });
        }
        Step();
        for (var i = 0; i < 20; i++)
            Click(panel);
        Assert.Equal(["Take off", "Take off"], pressed);
        Step(30);
        Click(panel);
        Assert.Equal("Take all off", pressed[^1]);
    }

    // On a slow machine the two presses of a double click may be two frames apart.
    [Theory]
    [InlineData(1 / 60.0)]
    [InlineData(0.3)]
    public void ButtonDisappearingDuringDoubleClickStillAllowsDrag(double frame)
    {
        var panel = Put(Layer.SceneUI);
        panel.Object.Add<HitArea>();
        var isPressed = false;
        panel.Object.Add<Button>().OnClick.Add(() => isPressed = true);
        var dragged = panel.Object.Add<Dragged>();
        var cover = new SceneObject("Yes", panel.Object, isUi: true);
        cover.Rect.Fill();
        cover.Add<HitArea>();
        cover.Add<Button>().OnClick.Add(() => cover.Active = false);
        Step();
        Input.MoveMouse(Center(panel));
        foreach (var isDown in (bool[])[true, false, true, false, true])
            Input.SetKey(KeyCode.Mouse0, isDown);
        Input.MoveMouse(Center(panel) + new Vector2(30, 0));
        for (var i = 0; i < 6; i++)
            GameLoop.Step(frame);
        Assert.Equal((false, false, true), (cover.Active, isPressed, dragged.Is));
    }

    [Fact]
    public void ARefusedFocusGoesToTheNextPanelBelow()
    {
        var below = Put(Layer.SceneUI);
        var above = Put(Layer.Dialog);
        above.Refuses = true;
        Step();
        Assert.Same(below, Ui.focusedUIPanel);
        above.Refuses = false;
        Step();
        Assert.Same(above, Ui.focusedUIPanel);
    }

    [Fact]
    public void GamepadSelectionIsRestoredWhenDialogRegainsFocus()
    {
        var below = YesNoDialog.Create(null, "below");
        Settle();
        Tap(PadAxis.CrossX, 1);
        Tap(PadAxis.CrossX, -1);
        var no = Part<Button>(below, "noButton").Object;
        Assert.Equal((true, no, no), (Ui.isButtonMode, Ui.eventSystem.Selected, Ui.cursor.selectObject));
        OkDialog.Create(null, "", "above");
        Settle();
        Assert.Equal("button", Ui.eventSystem.Selected?.Name);
        Tap(PadButton.South);
        Settle();
        Assert.Same(no, Ui.eventSystem.Selected);
        Click(new Vector2(5, 5));
        Assert.Equal((false, false), (Ui.isButtonMode, Ui.cursor.Object.Active));
    }

    [Fact]
    public void GamepadSelectionMovesToNeighbourOfDisabledControl()
    {
        var dialog = YesNoCancelDialog.Create(null, "", "Learn it?");
        Settle();
        Tap(PadAxis.CrossY, -1);
        Tap(PadAxis.CrossY, -1);
        var yes = Part<Button>(dialog, "yesButton");
        var no = Part<Button>(dialog, "noButton");
        Assert.Same(no.Object, Ui.eventSystem.Selected);
        no.Interactable = false;
        Settle();
        Assert.True(Ui.eventSystem.Selected == yes.Object || Ui.eventSystem.Selected == Part<Button>(dialog, "cancelButton").Object);
        Assert.Equal((true, Ui.eventSystem.Selected), (Ui.cursor.Object.Active, Ui.cursor.selectObject));
    }

    // Scrolling with the mouse wheel must not show the gamepad's cursor, because the cursor would scroll the list back.
    [Fact]
    public void MouseWheelDoesNotActivateGamepadMode()
    {
        YesNoDialog.Create(null, "below");
        Settle();
        Input.TurnWheel(new(0, -1));
        Step();
        Assert.False(Ui.isButtonMode);
    }

    [Theory]
    [InlineData(PadButton.South)]
    [InlineData(PadButton.East)]
    public void HeldButtonDoesNotAnswerNewDialog(PadButton button)
    {
        var answers = 0;
        YesNoDialog.Create(_ => answers++, "below");
        Settle();
        Tap(PadAxis.CrossX, 1);
        Input.SetPad(0, button, true);
        Step();
        OkDialog.Create(_ => answers++, "", "news");
        Settle();
        Input.SetPad(0, button, false);
        Settle();
        Assert.Equal(0, answers);
        Tap(button);
        Assert.Equal(1, answers);
    }

    [Fact]
    public void KeysTypedIntoInputFieldHaveNoOtherEffect()
    {
        var dialog = YesNoDialog.Create(null, "Name?");
        Settle();
        var field = new SceneObject("field", dialog.windowFrame.Object, isUi: true).Add<InputField>();
        field.Activate();
        Input.SetKey(KeyCode.W, true);
        Step();
        Assert.Equal((true, 0f), (field.IsEditing, PadInput.GetValue(PadInput.ActionType.MoveUp)));
        Tap(KeyCode.Escape);
        Assert.False(field.IsEditing);
        field.Activate();
        Tap(PadButton.East);
        Assert.False(field.IsEditing);
        Settle();
        Assert.True(dialog.Exists());
        Tap(KeyCode.Escape);
        Settle();
        Assert.False(dialog.Exists());
    }

    [Theory]
    [InlineData(false, "Wrena")]
    [InlineData(true, "Wren")]
    public void TextInputContinuesAfterDialogUnlessFinishedWithReturn(bool isEnded, string written)
    {
        var below = YesNoDialog.Create(null, "Name?");
        Settle();
        Tap(PadAxis.CrossX, 1);
        var field = new SceneObject("field", below.windowFrame.Object, isUi: true).Add<InputField>();
        field.Activate();
        var answers = new List<bool>();
        YesNoDialog.Create(answers.Add, "Sure?");
        Settle();
        Input.Type("Wren");
        Step();
        if (isEnded)
            Tap(KeyCode.Return);
        Assert.Equal(("Wren", 0), (field.Text, answers.Count));
        Tap(KeyCode.Escape);
        Settle();
        Assert.Equal([false], answers);
        Input.Type("a");
        Step();
        Assert.Equal(written, field.Text);
    }

    [Fact]
    public void TypingAfterTextFieldClosesTriggersNothing()
    {
        var below = Put(Layer.SceneUI);
        var field = new SceneObject("field", below.Object, isUi: true).Add<InputField>();
        Step();
        field.Activate();
        below.Object.Destroy();
        var news = OkDialog.Create(null, "", "The line is lost.");
        foreach (var key in (KeyCode[])[KeyCode.W, KeyCode.A, KeyCode.I, KeyCode.T, KeyCode.Return])
        {
            Step(10);
            Tap(key);
        }
        Settle();
        Assert.True(news.Exists());
        Step(20);
        Tap(KeyCode.Return);
        Settle();
        Assert.False(news.Exists());
    }

    [Fact]
    public void ConnectingDialogBlocksBackKey()
    {
        var panel = Put(Layer.SceneUI);
        ConnectingDialogControl.inst.Create();
        ConnectingDialogControl.inst.Create();
        Step();
        Tap(KeyCode.Escape);
        Tap(PadButton.East);
        Assert.Equal(["focus"], panel.Heard);
        ConnectingDialogControl.inst.Delete();
        Tap(KeyCode.Escape);
        Assert.Equal(["focus", "back"], panel.Heard);
    }

    [Fact]
    public void OpenWindowsAllocateNoMemoryWhenIdle()
    {
        UIUtil.Visible(Put(Layer.SceneUI), false);
        OkDialog.Create(null, "Title", "Message");
        Step(60);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void CancellingAnOpenListClosesOnlyTheList()
    {
        var dialog = YesNoDialog.Create(null, "Sort by?");
        Settle();
        var choice = Templates.Create("Gallery")!.GetBelow<DropDown>()!;
        choice.Object.SetParent(dialog.windowFrame.Object, keepWorld: false);
        choice.AddOptions(["Name", "Level"]);
        choice.Select();
        Tap(PadButton.South);
        Assert.True(choice.IsOpen);
        Tap(PadButton.East);
        Settle();
        Assert.Equal((false, true), (choice.IsOpen, dialog.Exists()));
    }
}
