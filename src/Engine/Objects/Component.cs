using System.Collections;

namespace Engine;

/// <summary>
/// Base class for behaviour that is attached to an object. Hooks run on the game's main thread. An error in one hook does not stop the
/// others.
/// </summary>
public abstract partial class Component : EngineObject
{
    bool _isEnabled = true;
    internal bool WasCreated, WasStarted, IsLive;

    /// <summary>The object to which the component is attached.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>Whether the component's start, update and late update hooks run. Its coroutines continue even if it is disabled.</summary>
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

    /// <summary>Whether the component is enabled, and its object and all the object's parents are active.</summary>
    public bool IsActive => _isEnabled && !IsDying && Object.ActiveInHierarchy;

    /// <summary>Runs once, as soon as the component is on an active object.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Runs each time the component becomes active.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Runs once, before the first update.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFixedStep() { }

    protected virtual void OnUpdate() { }

    /// <summary>Runs after all updates, coroutines and animations of the frame.</summary>
    protected virtual void OnLateUpdate() { }

    /// <summary>Runs each time the component becomes inactive, and before it is destroyed.</summary>
    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    /// <summary>Runs when the game loop is paused (true) and when it is resumed (false).</summary>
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

    /// <summary>
    /// Starts a coroutine that ends when the component's object becomes inactive or is destroyed. Its first step runs at once.
    /// </summary>
    public TaskHandle StartTask(IEnumerator steps) => TaskRunner.Start(this, steps);

    /// <summary>Stops the previous coroutine, if there is one, and starts another one in its place.</summary>
    public TaskHandle RestartTask(ref TaskHandle? last, IEnumerator steps)
    {
        last?.Stop();
        return last = StartTask(steps);
    }

    /// <summary>Stops all coroutines of this component.</summary>
    public void StopAllTasks() => TaskRunner.StopAll(this);

    /// <summary>Removes this component from its object. The object stays.</summary>
    public void Remove() => Graveyard.Add(this);

    /// <summary>First component of this type on the same object; null if there is none.</summary>
    public T? Get<T>() where T : class => Object.Get<T>();
}
