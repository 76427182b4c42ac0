namespace LocalServer;

/// <summary>The terms of service, in two pages. All languages but Japanese read them in English.</summary>
public sealed class TermsFiles : Feature
{
    static readonly string[] Languages = ["JP", "KR", "CN", "TW", "EN"];

    static readonly Words[] Pages =
    [
        new("""
        This world runs on your own computer. Nobody else can see it, and nothing of what you do leaves this machine.

        1. Your characters and all that they own stay in a file in your own folder. Keep a copy if they are dear to you.
        2. Play fair with those who share your world, even if they are only you in a second window.
        """, """
        この世界は、あなたのコンピューターの中で動いています。ほかの誰にも見えず、あなたのしたことがこのコンピューターの外に出ることもありません。

        1. キャラクターとその持ちものは、あなたのフォルダーの中のファイルに保存されます。大切なら、写しを取っておいてください。
        2. 同じ世界で遊ぶ人には、思いやりを。それが二つ目の画面のあなた自身であっても。
        """),
        new("""
        Privacy

        1. The local server keeps the name of your characters, their looks, their place and their belongings.
        2. It keeps no address, no telephone number and no means of payment, because it never asks for them.
        3. Delete the data folder of the server and everything is forgotten.
        """, """
        プライバシー

        1. このサーバーが保存するのは、キャラクターの名前、姿、居場所、持ちものです。
        2. 住所も電話番号も支払い方法も保存しません。たずねることもありません。
        3. サーバーのデータフォルダーを削除すると、すべて忘れます。
        """),
    ];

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
