/*
 * Fills one row of the character list with the name, ID and level.
 */
namespace GELM;

public sealed class CharaListCell : Component
{
    [Bound] Text _nameText = null!, _idText = null!, _statusTextt = null!;

    public void Show(AccountListResponse.CharacterData charaData)
    {
        // Escaped so that a name containing markup characters appears literally.
        _nameText.Value = Markup.Escape(charaData.name);
        _idText.Value = $"ID:{charaData.no:N0}";
        _statusTextt.Value = $"Lv{charaData.lv}";
    }
}
