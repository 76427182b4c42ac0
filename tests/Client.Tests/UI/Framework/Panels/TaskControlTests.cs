/*
 * Checks which tasks a TaskControl accepts while its opening task is still running; _done lists
 * them in the order they finish.
 */
using System.Collections;

public class TaskControlTests : WindowTest
{
    readonly List<string> _done = [];

    sealed class Scene : TaskControl
    {
        public void Open(Func<IEnumerator> task) => Prepare(task);
    }

    IEnumerator Work(string name)
    {
        yield return new Seconds(0.5);
        _done.Add(name);
    }

    [Fact]
    public void SceneRunsFirstClickAfterOpeningAndIgnoresFurtherClicks()
    {
        var scene = new SceneObject("scene").Add<Scene>();
        scene.Open(() => Work("open"));
        scene.StartTask(() => Work("early"));
        Step(40);
        // The opening has ended and "early", kept from then, is now running, so this task is
        // dropped.
        scene.StartTask(() => Work("second"));
        Step(60);
        Assert.Equal(["open", "early"], _done);
        Assert.False(scene.isBusy);
    }
}
