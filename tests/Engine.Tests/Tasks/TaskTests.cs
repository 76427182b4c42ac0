using System.Collections;

namespace Engine.Tests.Tasks;

public class TaskTests : EngineTest
{
    sealed class Owner : Component;

    readonly List<string> _steps = [];
    readonly Owner _owner;

    public TaskTests() => _owner = new SceneObject("owner").Add<Owner>();

    IEnumerator Inner()
    {
        try
        {
            _steps.Add("inner");
            yield return new Seconds(0.05);
            _steps.Add("inner goes on");
        }
        finally { _steps.Add("inner cleanup"); }
    }

    IEnumerator Outer()
    {
        try
        {
            yield return Inner();
            _steps.Add("outer goes on");
        }
        finally { _steps.Add("outer cleanup"); }
    }

    [Fact]
    public void TaskStartsImmediatelyAndNestedTaskContinuesInSameFrame()
    {
        var task = _owner.StartTask(Outer());
        Assert.Equal(["inner"], _steps);
        for (var i = 0; i < 4; i++)
            GameLoop.Step();
        Assert.Equal(["inner", "inner goes on", "inner cleanup", "outer goes on", "outer cleanup"], _steps);
        Assert.True(task.Succeeded);
    }

    [Fact]
    public void WaitingTaskContinuesInFrameInWhichAwaitedTaskEnds()
    {
        TaskHandle? awaited = null;
        IEnumerator Waiter()
        {
            yield return null;
            yield return awaited;
            _steps.Add("waiter goes on");
        }
        _owner.StartTask(Waiter());
        awaited = _owner.StartTask(Inner());
        while (!awaited.IsDone)
            GameLoop.Step();
        Assert.Equal("waiter goes on", _steps[^1]);
    }

    [Fact]
    public void WaitingTaskContinuesWhenAwaitedTaskIsStopped()
    {
        IEnumerator Waiter(TaskHandle other)
        {
            yield return other;
            _steps.Add("waiter goes on");
        }
        var task = _owner.StartTask(Outer());
        new SceneObject("other").Add<Owner>().StartTask(Waiter(task));
        _owner.Object.Active = false;
        GameLoop.Step();
        Assert.Equal(["inner", "inner cleanup", "outer cleanup", "waiter goes on"], _steps);
        Assert.True(task.IsDone);
        Assert.False(task.Succeeded);
    }

    [Fact]
    public void TaskWaitsForNextFrameEvenIfBackgroundWorkHasEnded()
    {
        IEnumerator Waiter()
        {
            var work = BackgroundWork.Start(() => "work");
            Assert.True(SpinWait.SpinUntil(() => work.IsDone, 10_000));
            yield return work;
            _steps.Add(work.Result);
        }
        _owner.StartTask(Waiter());
        Assert.Empty(_steps);
        GameLoop.Step();
        Assert.Equal(["work"], _steps);
    }

    [Fact]
    public void ErrorInNestedTaskEndsTaskAndIsReported()
    {
        IEnumerator Bad()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
        IEnumerator Around()
        {
            try { yield return Bad(); }
            finally { _steps.Add("cleanup"); }
        }
        var task = _owner.StartTask(Around());
        GameLoop.Step();
        Assert.Equal("broken", task.Error?.Message);
        Assert.Equal(["cleanup"], _steps);
    }

    [Fact]
    public void EndlessTaskLoopDoesNotFreezeGame()
    {
        var done = new SceneObject("other").Add<Owner>().StartTask(Inner());
        done.Stop();
        IEnumerator Endless()
        {
            while (true)
                yield return done;
        }
        var task = _owner.StartTask(Endless());
        GameLoop.Step();
        Assert.False(task.IsDone);
    }
}
