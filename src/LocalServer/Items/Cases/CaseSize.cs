using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Number of slots in a case, which holds items that take effect without being worn. Players can use the case from a certain level on, and
/// enlarge it with items.
/// </summary>
/// <param name="name">Name of the case in the constants of the tables.</param>
/// <param name="expansion">Kind of items that enlarge the case.</param>
public sealed class CaseSize(string name, ItemElement.NewItemSubKind expansion)
{
    /// <summary>Number of slots that the equipment screen shows for each case.</summary>
    public const int MostPlaces = 6;

    public static CaseSize[] All => [StatusCase.Runes.Size, StatusCase.Elements.Size, StatusCase.Protections.Size, PetCase.Size, SoulOrbCase.Usual.Size];

    public ItemElement.NewItemSubKind Expansion => expansion;

    public int Of(Character character, Server server)
    {
        var consts = server.Tables.constData;
        return character.Level < consts.caseReleaseLv(name) ? 0
            : Math.Min(consts.caseDefaultSize(name) + Growth(character), consts.caseExtendMax(name));
    }

    /// <summary>Number of slots added by items so far.</summary>
    public int Growth(Character character) => character.Expansions.GetValueOrDefault(expansion);

    /// <summary>Enlarges the case; returns false if it would exceed the maximum size.</summary>
    public bool Grow(Character character, int step, Server server)
    {
        var consts = server.Tables.constData;
        var growth = Growth(character) + step;
        if (step < 1 || consts.caseDefaultSize(name) + growth > consts.caseExtendMax(name))
            return false;
        character.Expansions[expansion] = growth;
        server.Characters.Save(character);
        return true;
    }

    /// <summary>Finds a slot in the case for an item. If there is none, returns the reason.</summary>
    /// <param name="character">Owner of the case.</param>
    /// <param name="server">Server on which the owner plays.</param>
    /// <param name="size">Number of slots that the item needs.</param>
    /// <param name="others">Slots and sizes of the items already in the case.</param>
    /// <param name="place">Wanted slot, or a negative number for the first free one; receives the chosen slot.</param>
    public ServerApiResult Choose(Character character, Server server, int size, List<(int place, int size)> others, ref int place)
    {
        var room = Of(character, server);
        if (others.Sum(other => other.size) + size > room)
            return GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        var taken = others.Select(other => other.place).ToHashSet();
        if (place < 0)
            place = Enumerable.Range(0, MostPlaces + 1).First(free => !taken.Contains(free));
        var isOpen = place < MostPlaces && (place + 1) * server.Tables.constData.caseCompressRate(name) <= room;
        return isOpen && !taken.Contains(place) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_ITEM_SLOT_FULL;
    }
}
