namespace LocalServer;

// What the town writes.
public sealed partial class Letters
{
    const int Parcel = 101010201;
    const int MostInLetter = 999;

    // It lies there before the client first asks for letters.
    void Welcome(Character character)
    {
        if (character.IsWelcomed)
            return;
        character.IsWelcomed = true;
        Server.Database.Transact(() =>
        {
            Server.Characters.Save(character);
            Put(OfTown(character, MailGroup.GmNotice, Texts.PostIsOpenTitle, Texts.PostIsOpen), null);
            Put(OfTown(character, MailGroup.GmPerson, Texts.WelcomeTitle, Texts.Welcome(character.Name)), new() { No = Parcel, GotAt = Server.Now });
        });
    }

    /// <summary>Tells somebody who is away what others hear at once.</summary>
    public void SendToAbsent(int no, Words title, Words text)
    {
        // What is told to somebody on his way is lost if he does not arrive.
        if (Server.World.Find(no) is not { IsReady: true } && Server.Characters.Find(no) is { } reader)
            Send(reader, title, text);
    }

    /// <summary>Keeps for somebody what he found and could put nowhere. What lies on piles joins what lies there already, so that a long hunt fills one letter.</summary>
    public void SendOn(Character finder, ItemElement kind)
    {
        var language = LanguageOf(finder);
        var title = Texts.FoundTitle(Server.Names.Of(kind.itemNo, language));
        if (kind.maxStack > 1
            && _store.To(finder, MailGroup.GmPerson).Find(letter =>
                letter.Title == title.In(language) && letter.ItemNo == kind.itemNo && letter.ItemCount is > 0 and < MostInLetter) is { } letter
            && Server.Items.InLetter(letter.No) is { } pile)
        {
            Server.Database.Transact(() =>
            {
                pile.Count++;
                letter.ItemCount++;
                Server.Items.Save(pile);
                _store.Save(letter);
            });
            return;
        }
        Send(finder, title, Texts.Found, [new() { No = kind.itemNo, GotAt = Server.Now }]);
    }

    Letter OfTown(Character reader, MailGroup group, Words title, Words text)
    {
        var language = LanguageOf(reader);
        return new()
        {
            Group = group, Writer = Texts.PostOfTown.In(language), To = reader.No, Reader = reader.Name, Title = title.In(language), Text = text.In(language), WrittenAt = Server.Now,
        };
    }

    string LanguageOf(Character reader) => Server.Accounts.Find(reader.Account)?.Language ?? "";
}
