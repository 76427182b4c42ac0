/*
 * Rewrites a target text at intervals as a base text followed by a changing number of dots. Each
 * step combines baseText, which is taken from the target if none is set, with currentDotCount, and
 * then moves that counter on. Setting a different baseText runs the same update method as each
 * frame does.
 */
using System.Text;

/// <summary>Adds animated dots after a text, to show that the game is working.</summary>
public class LoadProgressText : Component
{
    [Bound] Text? _targetText;
    [Bound] float _intervalSec = 1;
    [Bound] int _dotCountMin;
    [Bound] int _dotCountMax = 4;
    double _lastUpdate;
    string _baseText = "";

    public virtual Text? targetText { get => _targetText; set => _targetText = value; }
    public virtual float intervalSec { get => _intervalSec; set => _intervalSec = value; }
    public virtual int dotCountMin { get => _dotCountMin; set => _dotCountMin = value; }
    public virtual int dotCountMax { get => _dotCountMax; set => _dotCountMax = value; }
    public virtual string dotText { get; set; } = ".";
    public virtual int currentDotCount { get; set; }

    public virtual string baseText
    {
        // OnUpdate reads this before it writes any dots, so a text found in the target is stored
        // without them.
        get => _baseText.Length > 0 ? _baseText : _baseText = _targetText?.Value ?? "";
        set
        {
            if (_baseText == value)
                return;
            _baseText = value;
            OnUpdate();
        }
    }

    protected virtual StringBuilder stringBuilder { get; } = new();

    // Missing dots are replaced by spaces, so that the text keeps its width.
    protected override void OnUpdate()
    {
        // An empty target is filled without waiting for the interval.
        if (!_targetText.Exists() || Clock.Now - _lastUpdate < _intervalSec && _targetText.Value.Length > 0)
            return;
        _lastUpdate = Clock.Now;
        stringBuilder.Clear().Append(baseText);
        for (var i = 0; i < _dotCountMax; i++)
            stringBuilder.Append(i <= currentDotCount ? '.' : ' ');
        _targetText.Value = stringBuilder.ToString();
        // With the default limits, the counter runs 0, 1, 2, 3, 4 and then starts at 0 again.
        currentDotCount = currentDotCount < _dotCountMax ? currentDotCount + 1 : _dotCountMin;
    }
}
