/*
 * Tests how dialogs take answers, close, block input and split long text. Most tests open a
 * dialog, let it settle, send mouse, key or gamepad input, and then compare what the callback
 * received with whether the dialog still exists. Answers and closing are checked separately,
 * because the callback runs before the dialog has disappeared.
 */
using System.Collections;
using static DialogBase;

public class DialogTests : WindowTest
{
    readonly List<object?> _answers = [];

    /// <summary>
    /// Generic so that it fits the callback of each dialog type; the list keeps answers in order,
    /// which reveals duplicates as well as wrong values.
    /// </summary>
    void Take<T>(T answer) => _answers.Add(answer);

    /// <summary>
    /// The three-way dialog receives No as its answer to the back key, while a click outside it
    /// still gives Cancel.
    /// </summary>
    DialogBase Open(string kind, BackgroundType background = BackgroundType.TintButton) => kind switch
    {
        "ok" => OkDialog.Create(Take, "Title", "Message", background),
        "blocks" => OkDialogMultiBlock.Create(Take, "Title", "Message", background),
        "yesno" => YesNoDialog.Create(Take, "Title", "Message", background),
        "yesno blocks" => YesNoDialogMultiBlock.Create(Take, "Title", "Message", background),
        "three" => YesNoCancelDialog.Create(Take, "Title", "Message", YesNoCancelDialog.Result.No, background),
        _ => throw new ArgumentException(kind),
    };

    [Theory]
    [InlineData("ok", "button", true)]
    [InlineData("ok", "outside", true)]
    [InlineData("ok", "back", true)]
    [InlineData("blocks", "button", true)]
    [InlineData("blocks", "back", true)]
    [InlineData("yesno", "yesButton", true)]
    [InlineData("yesno", "noButton", false)]
    [InlineData("yesno", "outside", false)]
    [InlineData("yesno", "back", false)]
    [InlineData("yesno blocks", "yesButton", true)]
    [InlineData("yesno blocks", "back", false)]
    [InlineData("three", "yesButton", YesNoCancelDialog.Result.Yes)]
    [InlineData("three", "noButton", YesNoCancelDialog.Result.No)]
    [InlineData("three", "cancelButton", YesNoCancelDialog.Result.Cancel)]
    [InlineData("three", "outside", YesNoCancelDialog.Result.Cancel)]
    [InlineData("three", "back", YesNoCancelDialog.Result.No)]
    public void EachWayToCloseDialogGivesOneAnswer(string kind, string way, object expected)
    {
        var dialog = Open(kind);
        Settle();
        // Pressing three times covers input that arrives while the dialog is closing; the later
        // presses must not add answers.
        for (var press = 0; press < 3; press++)
        {
            // Back and outside are sent even when the dialog is gone, but a button can only be
            // looked up while the dialog exists.
            if (way == "back")
                Tap(KeyCode.Escape);
            else if (way == "outside")
                Click(new Vector2(60, 60));
            else if (dialog.Exists())
                Click(Part<Button>(dialog, way));
        }
        Assert.Equal([expected], _answers);
        Settle();
        Assert.False(dialog.Exists());
    }

    [Theory]
    [InlineData("", false, true)]
    [InlineData("", true, false)]
    [InlineData("noButton", false, false)]
    [InlineData("yesButton", true, true)]
    public void EnterKeyChoosesHighlightedButton(string under, bool isForGood, bool answer)
    {
        bool? given = null;
        var dialog = YesNoDialog.Create(isYes => given = isYes, "Throw it away?");
        // ForGood makes Enter choose No when the mouse is over neither button. Pointing at a
        // button takes precedence, so hovering over Yes still answers true.
        if (isForGood)
            dialog.ForGood();
        Settle();
        if (under.Length > 0)
            Input.MoveMouse(Center(Part<Button>(dialog, under)));
        Step();
        Tap(KeyCode.Return);
        Settle();
        Assert.Equal(answer, given);
    }

    [Fact]
    public void DialogBackgroundBlocksClicksWithoutAnswering()
    {
        var below = Open("yesno");
        Settle();
        var dialog = Open("ok", BackgroundType.Tint);
        Settle();
        // The same point answers a dialog that has the TintButton background. Here the plain Tint
        // must swallow the click, and also shield the dialog below, which would otherwise answer
        // false.
        Click(new Vector2(60, 60));
        Assert.Empty(_answers);
        Assert.True(dialog.Exists() && below.Exists());
    }

    [Fact]
    public void TaskAwaitingDialogContinuesOnlyAfterDialogDisappears()
    {
        var log = new List<string>();
        Ui.StartTask(Ask());
        Settle();
        Tap(PadAxis.CrossX, 1);
        Tap(PadButton.South);
        Assert.Equal(["answer True"], log);
        // The callback ran at the press, but the waiting task resumes only once the dialog is
        // gone: not yet after these 12 frames, but within the next 8.
        Step(12);
        Assert.Single(log);
        Step(8);
        Assert.Equal(["answer True", "gone"], log);

        IEnumerator Ask()
        {
            yield return YesNoDialog.Create(yes => log.Add($"answer {yes}"), "Sure?");
            log.Add("gone");
        }
    }

    [Fact]
    public void FailingAnswerHandlerStillClosesDialog()
    {
        // The exception must not prevent closing, or the dialog would stay on screen and keep
        // blocking what lies below it.
        var dialog = OkDialog.Create(_ => throw new InvalidOperationException("full"), "Title", "Message");
        Settle();
        Click(Part<Button>(dialog, "button"));
        Settle();
        Assert.False(dialog.Exists());
    }

    [Fact]
    public void CountdownDialogAnswersOnce()
    {
        var pressed = CountDownOkDialog.Create(Take, "Title", "Message", 3);
        Step(90);
        // About 1.5 of the 3 seconds remain after 90 frames, and the text shows them rounded up.
        Assert.Equal("2", Part<Text>(pressed, "countText").Value);
        Click(Part<Button>(pressed, "button"));
        // The button's answer is the number of seconds left.
        Assert.InRange(Assert.IsType<float>(Assert.Single(_answers)), 1.3f, 1.6f);
        // Long enough for the remaining time to run out, which must not produce a second answer.
        Step(120);
        Assert.Single(_answers);

        var waited = CountDownOkDialog.Create(Take, "Title", "Message", 1);
        Step(90);
        // A countdown that runs out by itself answers null, which tells it apart from a press.
        Assert.Equal([_answers[0], null], _answers);
        Assert.False(waited.Exists());
    }

    [Fact]
    public void ProgressDialogIsClosedOnlyByItsCreator()
    {
        var manual = OkManualDialog.Create(Take, "Selling", "1 of 2", "Stop");
        Settle();
        // Two clicks give one answer, but Escape afterwards still reports another. None of these
        // inputs closes the dialog; that takes the Close call below.
        Click(Part<Button>(manual, "button"));
        Click(Part<Button>(manual, "button"));
        Assert.Single(_answers);
        Tap(KeyCode.Escape);
        Assert.Equal(2, _answers.Count);
        var window = WindowDialog.Create("One moment", "Weaving");
        Settle();
        Tap(KeyCode.Escape);
        Click(new Vector2(60, 60));
        Settle();
        Assert.True(manual.Exists() && window.Exists());
        manual.Close();
        window.Close();
        Settle();
        Assert.False(manual.Exists() || window.Exists());
    }

    [Theory]
    [InlineData(0, new[] { 1 })]
    [InlineData(100, new[] { 100, 1 })]
    [InlineData(101, new[] { 100, 1 })]
    [InlineData(250, new[] { 100, 100, 50 })]
    public void LongDialogMessagesAreSplitIntoBlocks(int lines, int[] blocks)
    {
        var dialog = OkDialog.Create(null, "", [.. Enumerable.Range(0, lines).Select(i => $"{i}")]);
        var texts = dialog.messageText.Object.Parent!.Children.Where(c => c.Active).Select(c => c.Get<Text>()!.Value);
        // Splitting an empty text gives one line, so 0 lines count as a block of 1, and exactly
        // 100 lines give a full block followed by an empty one. With 101 lines the second block
        // holds the last line.
        Assert.Equal(blocks, texts.Select(text => text.Split('\n').Length));
        // The blocks are siblings of this text object, which itself stays hidden.
        Assert.False(dialog.messageText.Object.Active);
    }

    [Fact]
    public void NewDialogTextReplacesAllOldBlocks()
    {
        var dialog = OkDialogMultiBlock.Create(null, "old");
        dialog.CreateTextBlock(string.Join('\n', Enumerable.Range(0, 25)));
        Step();
        var texts = Part<ScrollView>(dialog, "scrollRect").Content!.Object.GetAllBelow<Text>(withInactive: false);
        // This dialog puts 10 lines in a block, so 25 lines give 10, 10 and 5; a block left over
        // from "old" would add a further 1.
        Assert.Equal([10, 10, 5], texts.Select(text => text.Value.Split('\n').Length));
    }

    [Fact]
    public void DialogPagesWrapFromLastToFirst()
    {
        // A page holds 10 lines, so the eleventh stands alone on page 2. Going back from page 1
        // leads there, and going forward from it leads to page 1 again.
        var dialog = OkDialogMultiPage.Create(null, "Title", string.Join('\n', Enumerable.Range(1, 11)));
        Settle();
        var page = Part<Text>(dialog, "pageText");
        Assert.Equal("1/2", page.Value);
        Click(Part<Button>(dialog, "prevButton"));
        Assert.Equal(("2/2", "11"), (page.Value, dialog.messageText.Value));
        Click(Part<Button>(dialog, "nextButton"));
        Assert.Equal("1/2", page.Value);
    }
}
