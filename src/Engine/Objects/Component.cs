using System.Collections;

namespace Engine;

/// <summary>A piece of behaviour on an object. Hooks run on the main loop; an error in one ends only that one.</summary>
public abstract partial class Component : EngineObject
{
    bool _isEnabled = true;
    internal bool WasCreated, WasStarted, IsLive;

    /// <summary>The object that carries it.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>Whether its start, update and late hooks run; its tasks run on either way.</summary>
    public bool Enabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            Hooks.Refresh(this);
        }
    }

    /// <summary>Enabled, and on an object that is active with all its parents.</summary>
    public bool IsActive => _isEnabled && !IsDying && Object.ActiveInHierarchy;

    /// <summary>Runs once: inside the call that adds it to an active object, else when the object is first activated.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Runs each time the component becomes active.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Runs once, before the first update.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFixedStep() { }

    protected virtual void OnUpdate() { }

    /// <summary>Runs after all updates, tasks and motions of the frame.</summary>
    protected virtual void OnLateUpdate() { }

    /// <summary>Runs each time the component stops being active, and before it is destroyed.</summary>
    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    /// <summary>Runs when the loop stands still (true) and when it goes on (false).</summary>
    protected virtual void OnPause(bool paused) { }

    internal void Create() => OnCreate();
    internal void Enable() => OnEnable();
    internal void Start() => OnStart();
    internal void FixedStep() => OnFixedStep();
    internal void Update() => OnUpdate();
    internal void LateUpdate() => OnLateUpdate();
    internal void Disable() => OnDisable();
    internal void End() => OnDestroy();
    internal void Pause(bool paused) => OnPause(paused);

    /// <summary>Starts a task that lives as long as this component's object is there and active. Its first step runs at once.</summary>
    public TaskHandle StartTask(IEnumerator steps) => TaskRunner.Start(this, steps);

    /// <summary>Starts a task in the place of the last one of its kind, which stops.</summary>
    public TaskHandle RestartTask(ref TaskHandle? last, IEnumerator steps)
    {
        last?.Stop();
        return last = StartTask(steps);
    }

    /// <summary>Ends every task of this component.</summary>
    public void StopAllTasks() => TaskRunner.StopAll(this);

    /// <summary>Takes this component off its object; the object stays.</summary>
    public void Remove() => Graveyard.Add(this);

    /// <summary>The first component of a type on the same object.</summary>
    public T? Get<T>() where T : class => Object.Get<T>();
}
