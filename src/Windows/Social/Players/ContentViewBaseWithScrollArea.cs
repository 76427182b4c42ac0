namespace GELM;

/// <summary>A page with a row for each of some entries. Rows stay and are filled anew; the caller says how.</summary>
public class ContentViewBaseWithScrollArea : FrameContentViewAbstract
{
    [Bound] ScrollView m_scrollRect = null!;
    [Bound] Text? m_noneContentText;
    readonly List<SceneObject> m_barList = [];

    /// <summary>Makes a row.</summary>
    public Func<SceneObject, SceneObject>? CreateBarFunc { get; set; }

    /// <summary>Lets a row show the entry of that index.</summary>
    public Action<SceneObject, int>? UpdateBarFunc { get; set; }

    /// <summary>Said when there are no entries.</summary>
    public string NoneContentText
    {
        set => m_noneContentText?.Value = value;
    }

    public void UpdateListView(int count)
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

    public void ScrollReset() => m_scrollRect.VerticalNormalizedPosition = 1;
}
