public sealed partial class CanvasManager
{
    Camera? _resting;

    /// <summary>
    /// Stops drawing the game world behind windows that fill the screen, because hardly anything of it can be seen around them.
    /// </summary>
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
