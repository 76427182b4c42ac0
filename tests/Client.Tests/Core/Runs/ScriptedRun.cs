/*
 * Plays a scripted game for a given number of frames and reduces the outcome to one hash, so that
 * two runs can be compared. Play resets the engine's static state, creates the component and then
 * alternates simulated input with game steps. Meanwhile the component's coroutines move objects
 * and open dialogs, whose answers are counted. Input and coroutines draw from the same GameRandom
 * sequence, so one added, removed or reordered draw changes everything that follows, including the
 * hash.
 */
using System.Collections;

/// <summary>
/// A small game without a server that always ends in the same state. Objects appear, move and vanish, coroutines ask questions, and a
/// simulated player answers with mouse, keys and gamepad. All random numbers come from one seed.
/// </summary>
public sealed class ScriptedRun : Component
{
    const int Things = 60;

    int _answers, _yes;

    /// <summary>
    /// Plays a number of frames. Returns a hash of the game's whole state afterwards, and the number of answered questions.
    /// </summary>
    public static (ulong State, int Answers) Play(int frames, string windows)
    {
        GameLoop.Reset();
        GameRandom.Seed(7);
        Screen.Main = new();
        Preferences.Unload();
        Input.Reset();
        Input.AttachPad(0);
        // Input is sampled as a step of the loop, so this has to come after the loop's reset.
        GameLoop.Add(Phase.Input, Input.Sample);
        Templates.AddComponents(typeof(ScriptedRun).Assembly);
        GameWindows.Load();
        Templates.Folder = windows;
        Graphics.Start(new CountingDevice());

        var run = new SceneObject("run").Add<ScriptedRun>();
        for (var i = 0; i < frames; i++)
        {
            // Pressed before the step, so that the same frame samples it.
            PressSomething(i);
            GameLoop.Step();
        }
        // The state has to be read before the reset below, which ends the run.
        var result = (run.State(), run._answers);
        GameLoop.Reset();
        Templates.Clear();
        return result;
    }

    protected override void OnStart()
    {
        for (var i = 0; i < Things; i++)
            StartTask(LiveAndGo());
        StartTask(Ask());
    }

    IEnumerator LiveAndGo()
    {
        while (true)
        {
            var thing = new SceneObject("thing", Object);
            // The upper limit is exclusive, so an object makes 1 to 5 moves.
            for (var steps = GameRandom.Range(1, 6); steps > 0; steps--)
            {
                var here = thing.Transform.LocalPosition;
                // Arguments are evaluated from left to right, so the draws are x, z and then the
                // duration. Moving one into a variable above would change the sequence.
                PositionTween.Begin(thing, here, here + new Vector3(GameRandom.Range(-5f, 5f), 0, GameRandom.Range(-5f, 5f)), GameRandom.Range(0.1f, 1f));
                yield return new Seconds(GameRandom.Range(0.1f, 1.5f));
            }
            thing.Destroy();
            // Waits a frame between the removal of an object and the creation of its successor.
            yield return null;
        }
    }

    IEnumerator Ask()
    {
        while (true)
        {
            // Yielding the dialog or task holds the loop until it is finished, so this coroutine
            // asks one question at a time.
            yield return GameRandom.Range(0, 3) switch
            {
                0 => OkDialog.Create(_ => _answers++, "News", $"{_yes} of {_answers} so far"),
                1 => YesNoDialog.Create(Count, "Question", "Go on?"),
                _ => StartTask(AskTwice()),
            };
        }
    }

    IEnumerator AskTwice()
    {
        // The first answer is not counted: it just decides whether the second question, which does
        // count, is asked.
        var isSure = false;
        yield return YesNoDialog.Create(isYes => isSure = isYes, "Question", "Are you sure?");
        if (isSure)
            yield return YesNoDialog.Create(Count, "Question", "Really?");
    }

    void Count(bool isYes)
    {
        _answers++;
        _yes += isYes ? 1 : 0;
    }

    /// <summary>
    /// Works in cycles of eight frames: the mouse moves in frame 0, and something is pressed in
    /// frame 2 and released in frame 5. Of four cycles, two click, one uses the gamepad and one
    /// presses Escape.
    /// </summary>
    static void PressSomething(int frame)
    {
        if (frame % 8 == 0)
            Input.MoveMouse(new(GameRandom.Range(300, 980), GameRandom.Range(200, 520)));
        var isDown = frame % 8 == 2;
        if (frame % 8 is not (2 or 5))
            return;
        switch (frame / 8 % 4)
        {
            case 0 or 1:
                Input.SetKey(KeyCode.Mouse0, isDown);
                break;
            case 2:
                // Press and release are 3 frames apart, so frame % 3 is equal for both and the
                // same button is released: frames 18 and 21 both give East.
                Input.SetPad(0, frame % 3 == 0 ? PadButton.East : PadButton.South, isDown);
                break;
            default:
                Input.SetKey(KeyCode.Escape, isDown);
                break;
        }
    }

    ulong State()
    {
        var state = 14695981039346656037UL;
        Mix(Clock.Frame);
        Mix(_answers);
        Mix(_yes);
        foreach (var root in Scenes.Roots())
            MixAll(root);
        return state;

        void MixAll(SceneObject thing)
        {
            MixText(thing.Name);
            Mix(thing.ActiveInHierarchy ? 1 : 0);
            var place = thing.Transform.Position;
            // Uses the exact bits of the number, so even the smallest rounding difference changes
            // the hash.
            Mix(BitConverter.SingleToInt32Bits(place.X));
            Mix(BitConverter.SingleToInt32Bits(place.Y));
            Mix(BitConverter.SingleToInt32Bits(place.Z));
            MixText(thing.Get<Text>()?.Value ?? "");
            foreach (var child in thing.Children)
                MixAll(child);
        }

        void MixText(string text)
        {
            foreach (var letter in text)
                Mix(letter);
        }

        // Combines the value and then multiplies, so the order of values matters as well. The
        // product is meant to overflow and wrap around.
        void Mix(long value) => state = (state ^ (ulong)value) * 1099511628211;
    }
}
