namespace LocalServer;

/// <summary>Terms of service, in Japanese and English. Players with any other language get the English version.</summary>
public sealed class TermsFiles : Feature
{
    static readonly string[] Languages = ["JP", "KR", "CN", "TW", "EN"];

    static readonly Words[] Pages = [Texts.TermsOfUse, Texts.TermsOfPrivacy];

    public TermsFiles(Server server) : base(server)
    {
        foreach (var language in Languages)
        {
            for (var page = 0; page < Pages.Length; page++)
            {
                var text = WebAnswer.Text(language == "JP" ? Pages[page].Japanese : Pages[page].English);
                OnWeb($"{ContentFiles.Path}terms/pc/Win_Terms_{language}{page + 1}.xml", _ => text);
            }
        }
    }
}
