using static StringTable.TableData;

namespace GELM;

/// <summary>A list row with a player to choose, or with a note that there are no players.</summary>
public class PlayerSelectBar : ButtonControlBase<PlayerSelectBar>
{
    /// <summary>Data of a row. The ID 0 means that there are no players.</summary>
    public record struct Info(string name, int id, int lv, string jobName, string loginState);

    [Bound] Text _nameLabel = null!;
    [Bound] Text _idLabel = null!;
    [Bound] Text _lvLabel = null!;
    [Bound] Text _jobLabel = null!;
    [Bound] Text _loginLabel = null!;
    Info _info;

    public Info info
    {
        get => _info;
        set
        {
            _info = value;
            var isSomebody = value.id != 0;
            _nameLabel.Value = isSomebody ? Markup.Escape(value.name) : StringTable.GetStringTable(BlackListSearchUI7);
            Show(_idLabel, isSomebody ? StringTable.GetStringTable(CharacterBarUI4, value.id) : "");
            Show(_lvLabel, isSomebody ? StringTable.GetStringTable(CharacterBarUI1, value.lv) : "");
            Show(_jobLabel, isSomebody ? value.jobName : "");
            Show(_loginLabel, isSomebody ? value.loginState : "");

            void Show(Text label, string text) => (label.Value, label.Object.Active) = (text, isSomebody);
        }
    }
}
