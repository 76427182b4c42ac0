using Microsoft.Data.Sqlite;

namespace LocalServer;

public sealed class LetterStore
{
    const string Select = "SELECT no, kind, sender, receiver, record FROM letters WHERE ";

    // Searches the text, because a single damaged record would make the database's JSON functions fail for the whole letter box.
    const string IsReadAndEmpty = """(record LIKE '%"IsRead":true%' AND record LIKE '%"ItemCount":0,%')""";

    readonly Database _database;

    public LetterStore(Database database)
    {
        _database = database;
        database.Run("""
            CREATE TABLE IF NOT EXISTS letters (no INTEGER PRIMARY KEY AUTOINCREMENT, kind INTEGER NOT NULL, sender INTEGER NOT NULL, receiver INTEGER NOT NULL,
                is_received INTEGER NOT NULL DEFAULT 1, is_sent INTEGER NOT NULL DEFAULT 1, record TEXT NOT NULL)
            """);
        database.Run("CREATE INDEX IF NOT EXISTS letter_receivers ON letters (receiver, kind)");
        database.Run("CREATE INDEX IF NOT EXISTS letter_senders ON letters (sender, kind)");
        // Older servers kept all copies.
        DropOldCopies("sender != 0");
    }

    /// <param name="letter">Letter to store.</param>
    /// <param name="isSent">Whether it appears among the sender's sent letters.</param>
    /// <param name="isReceived">Whether it appears among the receiver's letters.</param>
    public void Add(Letter letter, bool isSent = true, bool isReceived = true)
    {
        isSent &= letter.From != 0;
        letter.No = (int)_database.Insert("INSERT INTO letters (kind, sender, receiver, is_sent, is_received, record) VALUES ($1, $2, $3, $4, $5, $6)",
            (int)letter.Group, letter.From, letter.To, isSent, isReceived, Record.Write(letter));
        if (isSent)
            DropOldCopies("sender = $1", letter.From);
    }

    public void Save(Letter letter) => _database.Run("UPDATE letters SET record = $2 WHERE no = $1", letter.No, Record.Write(letter));

    /// <summary>Letters that a character has received, the latest first.</summary>
    public List<Letter> To(Character character, MailGroup group, int start = 0, int count = -1) =>
        _database.List(Select + "receiver = $1 AND kind = $2 AND is_received ORDER BY no DESC LIMIT $4 OFFSET $3", Row, Reader(character, group), (int)group, start, count);

    /// <summary>
    /// The latest letters that a character has received. If there are more, those that are read and empty are left out first. Players delete
    /// letters one by one, and would hardly reach the items in older ones otherwise.
    /// </summary>
    public List<Letter> LatestTo(Character character, MailGroup group, int count) => _database.List(Select + $"""
        no IN (SELECT no FROM letters WHERE receiver = $1 AND kind = $2 AND is_received ORDER BY {IsReadAndEmpty}, no DESC LIMIT $3) ORDER BY no DESC
        """, Row, Reader(character, group), (int)group, count);

    /// <summary>Letters that a character has sent, the latest first.</summary>
    public List<Letter> From(Character character, MailGroup group, int start = 0, int count = -1) =>
        _database.List(Select + "sender = $1 AND kind = $2 AND is_sent ORDER BY no DESC LIMIT $4 OFFSET $3", Row, character.No, (int)group, start, count);

    public Letter? Find(Character receiver, MailGroup group, long no) =>
        _database.List(Select + "no = $1 AND receiver = $2 AND kind = $3 AND is_received", Row, no, Reader(receiver, group), (int)group).FirstOrDefault();

    public int CountTo(Character character, MailGroup group) =>
        (int)_database.Find<long>("SELECT COUNT(*) FROM letters WHERE receiver = $1 AND kind = $2 AND is_received", Reader(character, group), (int)group);

    public void DeleteFor(Character receiver, Letter letter) => Delete("is_received", "receiver", receiver, letter.Group, letter.No);

    public void DeleteFrom(Character sender, MailGroup group, int no) => Delete("is_sent", "sender", sender, group, no);

    /// <summary>Number of parcels from the shop that wait for an account.</summary>
    public int CountTo(Account account) =>
        (int)_database.Find<long>("SELECT COUNT(*) FROM letters WHERE receiver = $1 AND kind = $2", account.No, (int)MailGroup.Shop);

    /// <summary>
    /// Deletes the oldest unprotected letter of the sender who has written most to a character, so that nobody can push out what others have
    /// written.
    /// </summary>
    public void MakeRoom(Character receiver, MailGroup group) => Delete("is_received", "receiver", receiver, group, (int)_database.Find<long>("""
        SELECT no FROM (SELECT no, COUNT(*) OVER (PARTITION BY sender) AS written FROM letters
            WHERE receiver = $1 AND kind = $2 AND is_received AND record NOT LIKE '%"IsProtected":true%') ORDER BY written DESC, no LIMIT 1
        """, receiver.No, (int)group));

    // The letter is deleted once both sender and receiver have deleted it.
    void Delete(string side, string owner, Character character, MailGroup group, int no) => _database.Transact(() =>
    {
        _database.Run($"UPDATE letters SET {side} = 0 WHERE no = $1 AND {owner} = $2 AND kind = $3", no, character.No, (int)group);
        _database.Run("DELETE FROM letters WHERE no = $1 AND NOT is_received AND NOT is_sent", no);
    });

    // Players keep copies only of the latest letters that they have sent, because clients show no more. Receivers keep their letters.
    void DropOldCopies(string senders, params ReadOnlySpan<object?> values)
    {
        _database.Run($"""
            UPDATE letters SET is_sent = 0 WHERE no IN (SELECT no FROM
                (SELECT no, ROW_NUMBER() OVER (PARTITION BY sender, kind ORDER BY no DESC) AS place FROM letters WHERE {senders} AND is_sent)
                WHERE place > {Letters.MostInBox})
            """, values);
        _database.Run($"DELETE FROM letters WHERE {senders} AND NOT is_received AND NOT is_sent", values);
    }

    /// <summary>Deletes a letter from the shop. Called when all its items are taken.</summary>
    public void DeleteOfShop(Letter letter) => _database.Run("DELETE FROM letters WHERE no = $1", letter.No);

    // Letters from the shop belong to the account, so that each of its characters can take their items.
    static long Reader(Character character, MailGroup group) => group == MailGroup.Shop ? character.Account : character.No;

    static Letter Row(SqliteDataReader row)
    {
        var letter = Record.Read<Letter>(row.GetString(4));
        letter.No = row.GetInt32(0);
        letter.Group = (MailGroup)row.GetInt32(1);
        letter.From = row.GetInt32(2);
        letter.To = row.GetInt32(3);
        return letter;
    }
}
