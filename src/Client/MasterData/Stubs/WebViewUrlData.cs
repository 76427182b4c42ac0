/// <summary>
/// Declares a table with string keys; Create reads nothing and returns false.
/// </summary>
public sealed class WebViewUrlData : DataParseAllDicAbstract<string, WebViewUrlElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class WebViewUrlElement;
