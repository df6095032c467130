using System.Reflection;
using System.Reflection.Emit;

namespace Kestrava.Game.Tools;

/// <summary>Finds the keys of texts that code or views name, in the compiled methods of a part of the program.</summary>
public static class CodeTexts
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private const int StringToken = 0x70;

    // An instruction with a token takes five bytes.
    private const int Step = 5;

    /// <param name="assembly">The part of the program.</param>
    /// <param name="textType">What is made of a key there, such as <see cref="Core.LocalizedText"/>.</param>
    public static IEnumerable<string> Find(Assembly assembly, Type textType) =>
        assembly.GetTypes()
            .SelectMany(type => type.GetMethods(Declared).Cast<MethodBase>().Concat(type.GetConstructors(Declared)))
            .SelectMany(method => FindIn(method, textType))
            .Distinct();

    /// <summary>A key stands in the code as: load this string, then call the constructor of the text.</summary>
    private static IEnumerable<string> FindIn(MethodBase method, Type textType)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at + 2 * Step <= code.Length; at++)
        {
            if (code[at] == OpCodes.Ldstr.Value && code[at + 4] == StringToken && MakesText(method.Module, code, at + Step, textType))
                yield return method.Module.ResolveString(BitConverter.ToInt32(code, at + 1));
        }
    }

    private static bool MakesText(Module module, byte[] code, int at, Type textType)
    {
        if (code[at] != OpCodes.Newobj.Value && code[at] != OpCodes.Call.Value)
            return false;
        try
        {
            return module.ResolveMethod(BitConverter.ToInt32(code, at + 1)) is ConstructorInfo constructor && constructor.DeclaringType == textType;
        }
        catch (ArgumentException)
        {
            // Inside generic code a token may need its context; no text is made by such a call.
            return false;
        }
    }
}
