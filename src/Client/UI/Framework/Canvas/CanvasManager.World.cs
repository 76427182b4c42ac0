public sealed partial class CanvasManager
{
    Camera? _resting;

    /// <summary>Around a window that fills the screen, hardly anything of the world is left to be seen.</summary>
    void RestWorld()
    {
        var world = IsScreenFull() ? Camera.Main : null;
        if (world == _resting)
            return;
        _resting?.IsResting = false;
        world?.IsResting = true;
        _resting = world;
    }

    bool IsScreenFull()
    {
        foreach (var info in _layerList)
        {
            foreach (var panel in info.panelList)
            {
                if (panel is FrameWindowAbstract { isWhole: true })
                    return true;
            }
        }
        return false;
    }
}
