/// <summary>Every kind of dialog can be read and answered with a gamepad alone.</summary>
public sealed class DialogsByPadTests : WindowTest
{
    const string Title = "Title", Message = "Message";

    /// <summary>
    /// Serves as page text in the paged dialogs and as options in the value dialog, whose answers
    /// give a zero-based index: "2 True" means "Three" was accepted, and "-1 False" that the dialog
    /// was left with the back button.
    /// </summary>
    static readonly string[] Choices = ["One", "Two", "Three"];

    // For each dialog, a function that opens it, and the gamepad inputs with the answers that they should give.
    static readonly Dictionary<string, (Func<DialogsByPadTests, DialogBase> Open, (string Moves, string Answer)[] Ways)> Dialogs = new()
    {
        ["ok"] = (t => OkDialog.Create(t.Take, Title, Message), [("ok", "True"), ("back", "True")]),
        ["ok, framed"] = (t => OKDialogWithFrame.Create(t.Take, Title, Message, "Frame"), [("ok", "True")]),
        ["ok, list"] = (t => OkDialogWithList.Create(t.Take, Title, Message, "List"), [("ok", "True")]),
        ["ok, item"] = (t => OkDialogWithItem.Create(t.Take, Title, Message), [("ok", "True")]),
        ["ok, blocks"] = (t => OkDialogMultiBlock.Create(t.Take, Title, Message), [("ok", "True")]),
        ["ok, pages"] = (t => OkDialogMultiPage.Create(t.Take, Title, Choices), [("ok", "True"), ("up ok down ok", "True")]),
        ["ok, counting"] = (t => CountDownOkDialog.Create(left => t.Take(left > 0), Title, Message, 5), [("ok", "True")]),
        ["yes or no"] = (t => YesNoDialog.Create(t.Take, Title, Message), [("ok", "True"), ("left ok", "False"), ("stick ok", "False"), ("back", "False")]),
        ["yes or no, framed"] = (t => YesNoDialogWithFrame.Create(t.Take, Title, Message, "Frame"), [("ok", "True"), ("back", "False")]),
        ["yes or no, blocks"] = (t => YesNoDialogMultiBlock.Create(t.Take, Title, Message), [("ok", "True"), ("back", "False")]),
        ["yes or no, pages"] = (t => YesNoDialogMultiPage.Create(t.Take, Title, Choices), [("up ok down ok", "True"), ("back", "False")]),
        ["yes or no, help"] = (t => YesNoDialogWithHelpBook.Create(t.Take, Title, Message, default), [("ok", "True"), ("back", "False")]),
        ["yes, no or cancel"] = (t => YesNoCancelDialog.Create(t.Take, Title, Message),
            [("ok", "Yes"), ("down ok", "No"), ("down down ok", "Cancel"), ("back", "Cancel")]),
        ["gender"] = (t => GenderSelectDialog.Create(t.Take, Title, Message), [("ok", "Yes"), ("right ok", "No"), ("down ok", "Cancel"), ("back", "Cancel")]),
        ["value"] = (t => SelectValueDialog.Create((index, isYes) => t.Take($"{index} {isYes}"), Title, Message, Choices),
            [("ok", "0 True"), ("up ok down right ok", "2 True"), ("up up ok down down right ok", "1 True"), ("back", "-1 False")]),
        ["count"] = (t => CountInputDialog.Create(result => t.Take($"{result.inputCount} {result.result}"), 9, 1, 3, Title, Message),
            [("ok", "3 True"), ("up ok ok down ok", "5 True"), ("up left down ok", "3 True"), ("left right ok", "3 True"), ("back", "0 False")]),
        ["text"] = (t => TextInputDialog.Create(result => t.Take($"{result.input} {result.result}"), Title, Message, "Hint", "Text", "Yes", "No"),
            [("ok ok back down right ok", "Text True"), ("back", "Text False")]),
        ["name"] = (t => PlayerNameInputDialog.Create(result => t.Take($"{result.input} {result.result}"), Title, Message, "Hint", "Mirel", "Yes", "No"),
            [("ok ok back down right ok", "Mirel True"), ("back", "Mirel False")]),
    };

    /// <summary>
    /// Belongs to the test instance, while the table is static; this is why the functions in the
    /// table take the instance as their argument.
    /// </summary>
    readonly List<string> _answers = [];

    /// <summary>
    /// Passes only the names to the test, which looks up the functions itself, so a new table entry
    /// becomes a test case without further changes.
    /// </summary>
    public static TheoryData<string> Kinds => [.. Dialogs.Keys];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void GamepadCanOperateEveryDialog(string kind)
    {
        var (open, ways) = Dialogs[kind];
        foreach (var (moves, answer) in ways)
        {
            // All ways of one dialog run in the same test instance, so answers from the previous
            // way have to go first.
            _answers.Clear();
            var dialog = open(this);
            Settle();
            // In the count dialog, "up ok ok down ok" starts at 3, goes up to a quantity button,
            // presses it twice to reach 5, returns to the lower buttons and accepts, giving "5
            // True".
            foreach (var move in moves.Split(' '))
            {
                Press(move);
                // Lets each move take full effect first, since the next one depends on what is
                // selected by then.
                Settle();
            }
            // The moves stand on both sides so that a failure message names the sequence. Joining
            // the answers makes a missing one an empty text and a repeated one "True, True", and
            // both fail the comparison.
            Assert.Equal((moves, answer), (moves, string.Join(", ", _answers)));
            Assert.False(dialog.Exists());
        }
    }

    /// <summary>
    /// Formatting turns booleans and enum values into their names, so that different answer types
    /// can be compared with the texts in the table.
    /// </summary>
    void Take<T>(T answer) => _answers.Add($"{answer}");

    static void Press(string move)
    {
        switch (move)
        {
            case "ok":
                Tap(PadButton.South);
                break;
            case "back":
                Tap(PadButton.East);
                break;
            // The analogue stick must move the selection as the directional pad does: "stick ok"
            // expects the same answer as "left ok".
            case "stick":
                Tap(PadAxis.LeftX, -1);
                break;
            case "left" or "right":
                Tap(PadAxis.CrossX, move == "left" ? -1 : 1);
                break;
            // Handles "down" and "up". The vertical axis is positive upwards, as the horizontal
            // one is positive to the right.
            default:
                Tap(PadAxis.CrossY, move == "down" ? -1 : 1);
                break;
        }
    }
}
