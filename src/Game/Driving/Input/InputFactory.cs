namespace Slipline.Game.Driving;

public interface IInputFactory
{
    /// <summary>The entity that holds the driving input of one race.</summary>
    InputEntity CreateInput();
}

public sealed class InputFactory : IInputFactory
{
    public InputEntity CreateInput()
    {
        var input = CreateEntity.EmptyInput();
        input.isMobileInput = true;
        input.AddNoSteerInputDuration(0);
        return input;
    }
}
