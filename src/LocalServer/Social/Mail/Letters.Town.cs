namespace LocalServer;

// Letters that the game itself sends, in the name of the town.
public sealed partial class Letters
{
    const int Parcel = 101010201;
    const int MostInLetter = 99;

    // Creates the welcome letter before the client requests the list of letters.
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

    /// <summary>Sends news by letter to a player who is offline. Online players receive the same news as a notification.</summary>
    public void SendToAbsent(int no, Words title, Words text)
    {
        // Players who are changing maps also get the letter, because a notification would be lost if they do not arrive.
        if (Server.World.Find(no) is not { IsReady: true } && Server.Characters.Find(no) is { } reader)
            Send(reader, title, text);
    }

    /// <summary>
    /// Sends loot that fits neither into the bag nor into another inventory. Stackable items are added to an earlier letter, so that a long
    /// hunt creates only one letter.
    /// </summary>
    public void SendOn(Character finder, ItemElement kind)
    {
        var language = LanguageOf(finder);
        var title = Texts.FoundTitle(Server.Names.Of(kind.itemNo, language));
        // Searches only the latest letters, because a character may have thousands.
        if (kind.maxStack > 1
            && _store.To(finder, MailGroup.GmPerson, count: MostInBox).Find(letter =>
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

    bool IsUnread(Letter news, Character reader) => _store.To(reader, news.Group, count: MostInBox)
        .Exists(letter => letter is { IsRead: false, ItemNo: 0 } && (letter.Title, letter.Text) == (news.Title, news.Text));

    string LanguageOf(Character reader) => Server.Accounts.Find(reader.Account)?.Language ?? "";
}
