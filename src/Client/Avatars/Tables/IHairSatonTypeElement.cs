/// <summary>An option at hairdressers: a hair style, a face or a colour.</summary>
public interface IHairSatonTypeElement
{
    /// <summary>ID of the hair style, face or colour.</summary>
    int ID { get; }

    /// <summary>ID of the quest that unlocks the option; 0 for none.</summary>
    int ClearQuest { get; }

    /// <summary>ID of the item that the option costs in addition to gold; 0 for none.</summary>
    int ItemNo { get; }
    int ItemCount { get; }
    int Price { get; }
}
