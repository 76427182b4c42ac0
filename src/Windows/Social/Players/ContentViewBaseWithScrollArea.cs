namespace GELM;

/// <summary>A page with a list of rows. Callbacks create and fill them, and existing rows are reused.</summary>
public class ContentViewBaseWithScrollArea : FrameContentViewAbstract
{
    [Bound] ScrollView m_scrollRect = null!;
    [Bound] Text? m_noneContentText;
    readonly List<SceneObject> m_barList = [];

    /// <summary>Callback that creates a row below the given parent.</summary>
    public Func<SceneObject, SceneObject>? CreateBarFunc { get; set; }

    /// <summary>Callback that fills a row with the entry at this index.</summary>
    public Action<SceneObject, int>? UpdateBarFunc { get; set; }

    /// <summary>Text for an empty list.</summary>
    public string NoneContentText
    {
        set => m_noneContentText?.Value = value;
    }

    public void UpdateListView(int count) => SelectedEntry.Keep<CharacterDetailBarBase>(Object, row => row.playerNo, () => Fill(count));

    public void ScrollReset() => m_scrollRect.VerticalNormalizedPosition = 1;

    void Fill(int count)
    {
        while (m_barList.Count < count)
            m_barList.Add(CreateBarFunc!(m_scrollRect.Content!.Object));
        for (var i = 0; i < m_barList.Count; i++)
        {
            m_barList[i].Active = i < count;
            if (i < count)
                UpdateBarFunc?.Invoke(m_barList[i], i);
        }
        m_noneContentText?.Object.Active = count == 0;
    }
}
