/// <summary>
/// Small helper functions that all features use. The class is not static, so that the class with the server requests can inherit from it
/// and call them without a prefix.
/// </summary>
public partial class CommonUtilBase
{
    protected CommonUtilBase()
    {
    }
}
