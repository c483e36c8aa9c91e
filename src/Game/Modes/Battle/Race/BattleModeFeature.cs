namespace Slipline.Game.Modes.Battle;

/// <summary>The rules of the battle against one rival.</summary>
public sealed class BattleModeFeature : Feature
{
    public BattleModeFeature(ISystemFactory systems)
        : base(systems)
    {
        AddBattleWinLoseCondition();
        Add<CompletePvpBotDifficultyOnGameWinSystem>();
        Add<NotifyBattleTrafficComplexityAboutGameWin>();
        Add<AnnounceBattleLeadSystem>();
        Add<AnnounceBattleEndSystem>();
    }

    /// <summary>Adds the keys that end a battle at once. The shipped game runs without them.</summary>
    public void AddDebugWinLoseConditionSystems()
    {
        Add<Debug_WinBattle_System>();
        Add<Debug_LoseBattle_System>();
    }

    private void AddBattleWinLoseCondition()
    {
        Add<ActivatePvpBotBattleProgressAfterCountdownFinishSystem>();
        Add<UpdatePvpBotBattleProgressSystem>();
        Add<DecreasePvpBotBattleTimeLeftSystem>();
        Add<NotifyUIAboutPvpBotBattleProgressSystem>();
        Add<ProcessPvpBotBattleWinLoseConditionFromProgressSystem>();
        Add<ProcessPvpBotBattleWinLoseConditionFromTimeExpiredSystem>();
    }
}
