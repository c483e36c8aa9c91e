using System.Reflection;
using System.Reflection.Emit;

namespace Slipline;

/// <summary>Finds which generic code a method calls, and with which types: code that exists only once it is compiled for them.</summary>
internal static class GenericCalls
{
    private const byte LongCode = 0xFE;

    private static readonly Dictionary<ushort, OpCode> Codes = typeof(OpCodes)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => (ushort)code.Value);

    public static IEnumerable<MethodBase> Of(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code)
            yield break;
        for (var i = 0; i < code.Length; )
        {
            var command = code[i] == LongCode ? Codes[(ushort)(LongCode << 8 | code[i + 1])] : Codes[code[i]];
            i += command.Size;
            if (command.OperandType == OperandType.InlineMethod && Resolve(method, BitConverter.ToInt32(code, i)) is { } called)
                yield return called;
            i += OperandSize(command.OperandType, code, i);
        }
    }

    private static MethodBase? Resolve(MethodBase caller, int token)
    {
        var called = caller.Module.ResolveMethod(
            token,
            caller.DeclaringType?.GetGenericArguments(),
            caller.IsGenericMethod ? caller.GetGenericArguments() : null
        );
        var isGeneric = called != null && (called.IsGenericMethod || called.DeclaringType is { IsGenericType: true });
        return isGeneric && !called!.ContainsGenericParameters ? called : null;
    }

    private static int OperandSize(OperandType type, byte[] code, int at) =>
        type switch
        {
            OperandType.InlineNone => 0,
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
            OperandType.InlineVar => 2,
            OperandType.InlineI8 or OperandType.InlineR => 8,
            OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
            _ => 4,
        };
}
