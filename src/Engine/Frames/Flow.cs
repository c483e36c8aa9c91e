namespace Slipline.Engine.Frames;

public static class Flow
{
    /// <summary>Starts a flow without waiting for it. Should it fail, the failure is logged under the given name.</summary>
    public static async void Forget(this Task flow, string name = "A flow that nobody awaits")
    {
        try
        {
            await flow;
        }
        catch (OperationCanceledException) { }
        catch (Exception e)
        {
            Log.Failure(name, e);
        }
    }
}
