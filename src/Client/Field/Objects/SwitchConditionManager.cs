/// <summary>The places of a field at which something happens. No field has any yet.</summary>
public partial class SwitchConditionManager
{
    public virtual void SetMapNo(int map_no)
    {
    }

    /// <summary>Calls back with each place that the own player has entered.</summary>
    public virtual void CheckCondition(Action<int> hit_action)
    {
    }

    public void AddAction(int id, Action action)
    {
    }

    public void ClearActionInActionStart(int id)
    {
    }
}
