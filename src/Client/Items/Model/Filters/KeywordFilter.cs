namespace Morvik.Filter;

/// <summary>Accepts names that match a search term. Without a search term, all names are accepted.</summary>
public sealed class KeywordFilter(KeywordFilter.SearchType type, string? searchWord)
{
    public enum SearchType
    {
        /// <summary>The whole name equals the search term.</summary>
        Match,

        /// <summary>The name contains the search term.</summary>
        KeyWord,
    }

    public SearchType Type { get; set; } = type;
    public string? SearchWord { get; set; } = searchWord;

    public bool Check(string checkWord) => string.IsNullOrEmpty(SearchWord) || Type switch
    {
        SearchType.Match => checkWord == SearchWord,
        SearchType.KeyWord => SearchWord.IsFoundIn(checkWord),
        _ => false,
    };
}
