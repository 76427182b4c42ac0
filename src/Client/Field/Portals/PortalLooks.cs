/// <summary>The effects that show portals.</summary>
static class PortalLooks
{
    /// <summary>
    /// Any value other than Entrance gets the PORTAL_F effect, so a new value would too.
    /// </summary>
    public static SceneObject? Find(PortalLooksType looks) =>
        SceneManager.effectManager.GetSystemEffectObjectByID(looks == PortalLooksType.Entrance ? "PORTAL_S" : "PORTAL_F");

    public static SceneObject? Find(string name) => null;
}
