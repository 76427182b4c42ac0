namespace LocalServer;

/// <summary>The terms of service, in two pages. The languages that have none of their own read them in English.</summary>
public sealed class TermsFiles : Feature
{
    static readonly string[] Languages = ["JP", "KR", "CN", "TW", "EN"];

    static readonly string[] Pages =
    [
        """
        Terms of service

        This world runs on your own computer. Nobody else can see it, and nothing of what you do leaves this machine.

        1. Your characters and all that they own stay in a file in your own folder. Keep a copy if they are dear to you.
        2. Play fair with those who share your world, even if they are only you in a second window.
        """,
        """
        Privacy

        1. The local server keeps the name of your characters, their looks, their place and their belongings.
        2. It keeps no address, no telephone number and no means of payment, because it never asks for them.
        3. Delete the data folder of the server and everything is forgotten.
        """,
    ];

    public TermsFiles(Server server) : base(server)
    {
        foreach (var language in Languages)
        {
            for (var page = 0; page < Pages.Length; page++)
            {
                var text = WebAnswer.Text(Pages[page]);
                OnWeb($"{ContentFiles.Path}terms/pc/Win_Terms_{language}{page + 1}.xml", _ => text);
            }
        }
    }
}
