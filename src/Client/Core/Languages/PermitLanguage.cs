/// <summary>
/// Languages of the players for whom a table entry is meant. The result for the current language is cached, because long lists check it
/// often.
/// </summary>
public sealed class PermitLanguage(string list)
{
    bool? _isPermit;

    public bool IsPermitLanguage => _isPermit ??= CommonUtilBase.CheckPermitLocale(list);

    public void Reset() => _isPermit = null;
}
