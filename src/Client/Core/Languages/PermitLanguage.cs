/// <summary>Whether something is meant for players of the current language; asked once, because long lists ask often.</summary>
public sealed class PermitLanguage(string list)
{
    bool? _isPermit;

    public bool IsPermitLanguage => _isPermit ??= CommonUtilBase.CheckPermitLocale(list);

    public void Reset() => _isPermit = null;
}
