using System.Collections.Generic;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Quenvar.Analysers;

[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LifeChecks : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor Raw = new("QV0001", "Raw null test on an engine object",
        "'{0}' may be destroyed: use == null or if (x)", "Life", DiagnosticSeverity.Warning, true);
    static readonly DiagnosticDescriptor Interface = new("QV0002", "Null test on an interface of components",
        "'{0}' is implemented by components: use IsAlive()", "Life", DiagnosticSeverity.Warning, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Raw, Interface);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            if (start.Compilation.GetTypeByMetadataName("Quenvar.Engine.EngineObject") is not { } root) return;
            var faces = new HashSet<ISymbol>(SymbolEqualityComparer.Default);
            Collect(start.Compilation.Assembly.GlobalNamespace, root, faces);
            foreach (var below in start.Compilation.SourceModule.ReferencedAssemblySymbols)
                if (below.Name.StartsWith("Quenvar.")) Collect(below.GlobalNamespace, root, faces);
            start.RegisterOperationAction(c => Check(c, root, faces), OperationKind.ConditionalAccess, OperationKind.Coalesce,
                OperationKind.CoalesceAssignment, OperationKind.ConstantPattern,
                OperationKind.RecursivePattern, OperationKind.CaseClause, OperationKind.Binary);
        });
    }

    static void Check(OperationAnalysisContext c, INamedTypeSymbol root, HashSet<ISymbol> faces)
    {
        ITypeSymbol? type = c.Operation switch
        {
            IConditionalAccessOperation a => Declared(a.Operation),
            ICoalesceOperation a => Declared(a.Value),
            ICoalesceAssignmentOperation a => Declared(a.Target),
            IConstantPatternOperation p when IsNull(p.Value) => p.InputType,
            IRecursivePatternOperation r when SymbolEqualityComparer.Default.Equals(r.MatchedType, r.InputType) => r.InputType,
            ISingleValueCaseClauseOperation k when IsNull(k.Value) => ((ISwitchOperation)k.Parent!.Parent!).Value.Type,
            IBinaryOperation { OperatorKind: BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals, OperatorMethod: null } b =>
                IsNull(b.RightOperand) ? Declared(b.LeftOperand) : IsNull(b.LeftOperand) ? Declared(b.RightOperand) : null,
            _ => null,
        };
        if (type is null) return;
        if (Is(type, root)) c.ReportDiagnostic(Diagnostic.Create(Raw, c.Operation.Syntax.GetLocation(), type.Name));
        else if (faces.Contains(type.OriginalDefinition))
            c.ReportDiagnostic(Diagnostic.Create(Interface, c.Operation.Syntax.GetLocation(), type.Name));
    }

    static ITypeSymbol? Declared(IOperation value)
    {
        while (value is IConversionOperation { IsImplicit: true } conversion) value = conversion.Operand;
        return value.Type;
    }

    static bool IsNull(IOperation o)
    {
        while (o is IConversionOperation c) o = c.Operand;
        return o.ConstantValue is { HasValue: true, Value: null };
    }

    static bool Is(ITypeSymbol type, INamedTypeSymbol root)
    {
        if (type is ITypeParameterSymbol t) { foreach (var k in t.ConstraintTypes) if (Is(k, root)) return true; return false; }
        for (ITypeSymbol? b = type; b != null; b = b.BaseType) if (SymbolEqualityComparer.Default.Equals(b, root)) return true;
        return false;
    }

    static void Collect(INamespaceOrTypeSymbol scope, INamedTypeSymbol root, HashSet<ISymbol> faces)
    {
        foreach (var member in scope.GetMembers())
        {
            if (member is INamedTypeSymbol type && Is(type, root)) foreach (var face in type.AllInterfaces) faces.Add(face.OriginalDefinition);
            if (member is INamespaceOrTypeSymbol inner) Collect(inner, root, faces);
        }
    }
}
