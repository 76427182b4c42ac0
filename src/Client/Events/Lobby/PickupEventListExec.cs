/// <summary>Lists the events that run. There are none yet.</summary>
public static partial class PickupEventListExec
{
    /// <summary>Whether the list is offered in the current field.</summary>
    public static bool IsCreateField() => false;

    public static void Create()
    {
    }
}
