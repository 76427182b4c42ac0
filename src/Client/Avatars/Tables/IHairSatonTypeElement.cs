/// <summary>Something that a hairdresser offers: a hair style, a face or a colour.</summary>
public interface IHairSatonTypeElement
{
    /// <summary>Its number in the table of looks.</summary>
    int ID { get; }

    /// <summary>The quest that has to be done before; 0 for none.</summary>
    int ClearQuest { get; }

    /// <summary>The item that it costs beside the money; 0 for none.</summary>
    int ItemNo { get; }
    int ItemCount { get; }
    int Price { get; }
}
