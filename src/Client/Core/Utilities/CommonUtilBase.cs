/// <summary>
/// The small helpers that every feature calls. The request facade derives from this class and uses them
/// unqualified, so it cannot be static.
/// </summary>
public partial class CommonUtilBase
{
    protected CommonUtilBase()
    {
    }
}
