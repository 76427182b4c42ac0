using System.Collections;
using static LanguageType;
using static StringTable;
using static StringTable.TableData;

/// <summary>Shows the terms of service until the player accepts them.</summary>
public static class TermManager
{
    const int PAGE_MAX = 2;

    public static IEnumerator WaitForAgreement()
    {
        var termStr = new string[PAGE_MAX];
        for (var page = 0; page < PAGE_MAX; page++)
            yield return Download(page, text => termStr[page] = text);

        while (true)
        {
            var result = YesNoCancelDialog.Result.Cancel;
            yield return YesNoCancelDialog.Create(answer => result = answer, GetStringTable(TermUI1), GetStringTable(TermUI4),
                GetStringTable(TermUI2), GetStringTable(TermUI1), GetStringTable(TermUI3), bgType: DialogBase.BackgroundType.InvisibleButton);
            if (result == YesNoCancelDialog.Result.Yes)
                yield break;
            if (result == YesNoCancelDialog.Result.No)
                yield return TermViewWindow.Create(termStr);
            else
                yield return OkDialog.Create(null, GetStringTable(TermUI1), GetStringTable(TermUI5), GetStringTable(TermUI6));
        }
    }

    /// <summary>
    /// Downloads a page of the terms, first from the host of the player's region, then from another one. If neither has the page, its text
    /// is empty.
    /// </summary>
    static IEnumerator Download(int page, Action<string> dst)
    {
        var language = languageType;
        foreach (var host in (LanguageType[])[language, language is Japanese or Korean or Taiwanese ? English : Japanese])
        {
            var urls = GameConstants.GetTermURL(host, language);
            var text = (string?)null;
            var error = (string?)null;
            yield return WWWUtil.HttpRequestWithRetryTask((body, problem, _) => (text, error) = (body, problem), page == 0 ? urls.Item1 : urls.Item2, null);
            if (string.IsNullOrEmpty(text) || error is not null)
                continue;
            dst(text);
            yield break;
        }
        dst("");
    }
}
