/// <summary>Runs coroutines that belong to no other object.</summary>
public class CoroutineManager : Component
{
    static CoroutineManager? _shared;

    public static CoroutineManager Shared
    {
        get
        {
            if (!_shared.Exists())
            {
                _shared = new SceneObject(nameof(CoroutineManager)).Add<CoroutineManager>();
                _shared.Object.KeepAcrossScenes();
            }
            return _shared;
        }
    }
}
