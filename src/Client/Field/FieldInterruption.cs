using System.Runtime.CompilerServices;

/// <summary>Clears the map when the connection to the server is lost.</summary>
static class FieldInterruption
{
    [ModuleInitializer]
    internal static void Register() => NetManager.Interrupted += () =>
    {
        if (!GameSystem.inst.Exists())
            return;
        SceneManager.invalidGamePlay = false;
        PlayerController.inst?.autoGuideController.StopNode(false);
        UIManager.inst.AllUIDelete();
    };
}
