/// <summary>
/// Selects a portal's standard effect; ChangeNearPortal compares it before replacing a portal.
/// </summary>
public enum PortalLooksType
{
    Entrance,
    Field,
}
