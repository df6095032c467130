using System.Reflection;
using System.Reflection.Emit;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tools;

/// <summary>Finds the keys of all texts that the code names, in the compiled methods of a program part.</summary>
public static class CodeTexts
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private const int StringToken = 0x70;

    // An instruction with a token takes five bytes.
    private const int Step = 5;

    public static IEnumerable<string> Find(Assembly assembly) =>
        assembly.GetTypes()
            .SelectMany(type => type.GetMethods(Declared).Cast<MethodBase>().Concat(type.GetConstructors(Declared)))
            .SelectMany(FindIn)
            .Distinct();

    /// <summary>A key stands in the code as: load this string, then make a <see cref="LocalizedText"/> of it.</summary>
    private static IEnumerable<string> FindIn(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at + 2 * Step <= code.Length; at++)
        {
            if (code[at] == OpCodes.Ldstr.Value && code[at + 4] == StringToken && MakesText(method.Module, code, at + Step))
                yield return method.Module.ResolveString(BitConverter.ToInt32(code, at + 1));
        }
    }

    private static bool MakesText(Module module, byte[] code, int at)
    {
        if (code[at] != OpCodes.Newobj.Value && code[at] != OpCodes.Call.Value)
            return false;
        try
        {
            return module.ResolveMethod(BitConverter.ToInt32(code, at + 1)) is ConstructorInfo { DeclaringType: { } type }
                && type == typeof(LocalizedText);
        }
        catch (ArgumentException)
        {
            // Inside generic code a token may need its context; no text is made by such a call.
            return false;
        }
    }
}
