namespace Slipline.Game.Presentation;

/// <summary>A blend between the states 0 and 1 that can jump, be set by hand, or move over a duration of game time.</summary>
public interface ITwoStatesTransition
{
    /// <summary>Changes only when a timed transition ends.</summary>
    int CurrentStateIndex { get; }
    bool IsTransitioning { get; }
    float Transition01BetweenTwoStates { get; }

    void TransitToState(int stateIndex);

    /// <summary>Stops a timed transition and keeps the state index.</summary>
    void OverrideTransition01BetweenStates(float value);

    /// <summary>Starts from the current blend value.</summary>
    void TransitToStateWithDuration(int stateIndex, float duration);

    /// <summary>Call once a frame.</summary>
    void ProcessTransition();
    void CompleteTransition();
}

public sealed class TwoStatesTransition(ITimeService time) : ITwoStatesTransition
{
    private float _timeLeft;
    private float _duration;
    private float _startValue;
    private int _endStateIndex;

    public int CurrentStateIndex { get; private set; }
    public bool IsTransitioning { get; private set; }
    public float Transition01BetweenTwoStates { get; private set; }

    public void TransitToState(int stateIndex)
    {
        CurrentStateIndex = stateIndex;
        OverrideTransition01BetweenStates(stateIndex);
    }

    public void OverrideTransition01BetweenStates(float value)
    {
        Transition01BetweenTwoStates = value;
        IsTransitioning = false;
    }

    public void TransitToStateWithDuration(int stateIndex, float duration)
    {
        IsTransitioning = true;
        _timeLeft = duration;
        _duration = duration;
        _startValue = Transition01BetweenTwoStates;
        _endStateIndex = stateIndex;
    }

    public void ProcessTransition()
    {
        if (!IsTransitioning)
            return;
        _timeLeft -= time.DeltaTime;
        if (_timeLeft <= 0)
            CompleteTransition();
        else
            Transition01BetweenTwoStates = float.Lerp(_endStateIndex, _startValue, _timeLeft / _duration);
    }

    public void CompleteTransition()
    {
        if (IsTransitioning)
            TransitToState(_endStateIndex);
    }
}
