/// <summary>
/// A list of languages for which an entry is meant. The result for the current language is cached, since long lists ask for it often.
/// </summary>
public sealed class PermitLanguage(string list)
{
    bool? _isPermit;

    public bool IsPermitLanguage => _isPermit ??= CommonUtilBase.CheckPermitLocale(list);

    public void Reset() => _isPermit = null;
}
