namespace Engine;

/// <summary>Reports when a body, such as a character, leaves the collider of its object.</summary>
public sealed class ExitSensor : Component
{
    readonly List<CapsuleController> _inside = [];
    readonly List<Contact> _near = [];

    /// <summary>Raised when a body leaves, with the body's object.</summary>
    public event Action<SceneObject>? Left;

    protected override void OnLateUpdate()
    {
        if (Get<Collider>() is not { } collider)
            return;
        _inside.RemoveAll(body => !CapsuleController.Live.Contains(body));
        for (var i = 0; i < CapsuleController.Live.Count; i++)
        {
            var body = CapsuleController.Live[i];
            _near.Clear();
            collider.FindNear(body.Transform.Position + body.Center, body.Radius, _near);
            if (_near.Count > 0 && !_inside.Contains(body))
                _inside.Add(body);
            else if (_near.Count == 0 && _inside.Remove(body))
                Left?.Invoke(body.Object);
        }
    }
}
