/// <summary>
/// Small helper functions that all features use. The class cannot be static, since the class with the requests derives from it to call them
/// without a prefix.
/// </summary>
public partial class CommonUtilBase
{
    protected CommonUtilBase()
    {
    }
}
