/// <summary>Keeps the motions of characters. None is loaded yet.</summary>
public sealed partial class MotionManager : SingletonBehaviour<MotionManager>
{
    public bool HasCache(int groupNameHash) => false;

    public void Reset(bool isAll)
    {
    }
}
