namespace Slipline.Game.Race;

/// <summary>A display of the player's hit points.</summary>
public interface IPlayerHP_UI_Listener
{
    void UpdateHP(int hp, int maxHp);
    void SetHpVisible(bool isVisible);
}

/// <summary>Passes the player's hit points on to all displays. One that registers late gets the last values at once.</summary>
public interface IPlayerHP_UI_Service
{
    void NotifyHpChange(int hp, int maxHp);
    void SetHpVisible(bool isVisible);
    void SubscribeOnHpUpdates(IPlayerHP_UI_Listener listener);
    void UnsubscribeOnHpUpdates(IPlayerHP_UI_Listener listener);
}

public sealed class PlayerHpUIService : IPlayerHP_UI_Service
{
    private readonly List<IPlayerHP_UI_Listener> _hpListeners = [];
    private int _hp;
    private int _maxHP;

    public void NotifyHpChange(int hp, int maxHp)
    {
        (_hp, _maxHP) = (hp, maxHp);
        foreach (var listener in _hpListeners)
            listener.UpdateHP(hp, maxHp);
    }

    public void SetHpVisible(bool isVisible)
    {
        foreach (var listener in _hpListeners)
            listener.SetHpVisible(isVisible);
    }

    public void SubscribeOnHpUpdates(IPlayerHP_UI_Listener listener)
    {
        listener.UpdateHP(_hp, _maxHP);
        _hpListeners.Add(listener);
    }

    public void UnsubscribeOnHpUpdates(IPlayerHP_UI_Listener listener) => _hpListeners.Remove(listener);
}
